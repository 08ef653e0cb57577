/*
 * Decides which hero the detail window shows and keeps that choice until the next one. A hero is
 * held in one of two ways: by `owner` and id, looked up again at each `shown()`, or as a stored
 * copy of its values while `owner` is null. The entry points check first, store second and notify
 * last, because the receivers read the choice back through `shown()`.
 */
#include "heroes/detail/YLZiLiaoManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/lineup/YLSeeOtherMgr.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "tips/awards/AwardTip3.h"
#include "tips/warn.h"

#include <algorithm>

namespace {

constexpr int highestHeroCost = 500;

struct RefusalTexts {
    int beforeGrade, afterGrade, mainHeroMaterial, food;
};
constexpr RefusalTexts byId{19, 20, 21, 22}, byTemplate{23, 24, 25, 26};

// The first reason that applies wins, so a template in the first list gets the text with its grade
// even if its cost is too high as well.
std::optional<std::string> refusal(const MercInitCfgVo& kind, const RefusalTexts& texts) {
    YLStartManager& tables = YLStartManager::getInstance();
    if (std::ranges::count(tables.getAllTpId(), kind.id) > 0)
        return LanguageConfig::Get(texts.beforeGrade) + std::to_string(kind.star) +
               LanguageConfig::Get(texts.afterGrade);
    if (std::ranges::count(tables.getmainTpRoles(), kind.id) > 0)
        return LanguageConfig::Get(texts.mainHeroMaterial);
    // A cost of exactly 500 still passes.
    if (kind.cost > highestHeroCost)
        return LanguageConfig::Get(texts.food);
    return std::nullopt;
}

// True only for a known template without a reason against it. A null one gives false without a
// tip, so after true the caller may dereference `kind`.
bool hasDetailsOrWarns(const MercInitCfgVo* kind, const RefusalTexts& texts) {
    const std::optional<std::string> reason = kind ? refusal(*kind, texts) : std::nullopt;
    if (reason)
        warn(*reason);
    return kind && !reason;
}

// The computed attributes don't bring the two special skills along here, so they are added from
// the skill table; without a row there the values stay as computed.
SCMD1501Info valuesOfTemplate(int cfgId, int lv) {
    YLStartManager& tables = YLStartManager::getInstance();
    SCMD1501Info values = tables.get_cfg_attri(cfgId, lv);
    if (const MercSkillCfgVo* skills = tables.getSkillVoByMercId(cfgId)) {
        values.r_lead_skill = Int16(skills->skill_lead);
        values.s_aoyi_skill = Int16(skills->skill_aoyi);
    }
    return values;
}

} // namespace

// The roster goes first: when an id exists in both sets, the own hero is shown.
void YLZiLiaoManager::setCurMecrId(int id) {
    const YLStartManager& roster = YLStartManager::getInstance();
    if (roster.getBaseInfoByMercId(id))
        showHeroOf(roster, id);
    else
        showOthersHero(id);
}

void YLZiLiaoManager::showOthersHero(int id) {
    showHeroOf(YLSeeOtherMgr::getInstance(), id);
}

void YLZiLiaoManager::showHeroOf(const HeroSet& heroes, int id) {
    const MercBaseInfo* hero = heroes.getBaseInfoByMercId(id);
    // Leaving before the fields are written is what keeps the former hero after a refusal.
    if (!hero || !hasDetailsOrWarns(templateOf(*hero), byId))
        return;
    // Only the address is kept, so the set must outlive the choice; both callers pass a singleton.
    owner = &heroes;
    mercId = id;
    GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_ZILIAO);
}

void YLZiLiaoManager::show_cfg(int cfgId, int lv, const std::optional<SCMD1501Info>& ex,
                               const std::optional<MercInitCfgVo>& nameTemplate) {
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(cfgId);
    if (!hasDetailsOrWarns(kind, byTemplate))
        return;
    // With `lv` 0 and an `initLv` of 5, the values are computed for level 5. The template can't be
    // null after the check above.
    const int level = lv == 0 ? kind->initLv : lv;
    AwardTip3::getInstance().closeAwardTip3();
    showCfginfo({.mercCfgId = cfgId, .mercLv = level}, ex ? *ex : valuesOfTemplate(cfgId, level), nameTemplate);
}

// Unlike `show_cfg`, this refuses nothing but an unknown template, so a direct caller gets no tip
// about material heroes.
void YLZiLiaoManager::showCfginfo(const MercBaseInfo& base, const SCMD1501Info& ex,
                                  const std::optional<MercInitCfgVo>& nameTemplate) {
    if (!templateOf(base))
        return;
    // Null makes `shown()` read the copies below. `mercId` stays, so `curMecrId()` still names the
    // last hero accepted by id.
    owner = nullptr;
    _base = base;
    _ex = ex;
    _cfg = nameTemplate;
    GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_ZILIAO);
}

std::optional<ShownHero> YLZiLiaoManager::shown() const {
    // Looking the hero up anew shows its present values, and yields nothing once it has left its
    // set.
    const MercBaseInfo* hero = owner ? owner->getBaseInfoByMercId(mercId) : &_base;
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    if (!kind)
        return std::nullopt;
    if (!owner)
        return ShownHero{_base, _ex, *kind, _cfg ? _cfg->name : kind->name, false};

    const YLStartManager& roster = YLStartManager::getInstance();
    const bool isOwn = owner == &roster;
    const SCMD1501Info* ex = owner->getExInfoByMercId(mercId);
    // A main hero is named after the other player only if it comes from the other set; in the
    // roster it keeps the template's name.
    return ShownHero{
        *hero, ex ? std::optional(*ex) : std::nullopt, *kind,
        !isOwn && roster.isMainHero(*kind) ? kind->nameFor(YLSeeOtherMgr::getInstance()._name) : kind->name, isOwn};
}
