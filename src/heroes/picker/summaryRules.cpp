/*
 * Builds the coloured text segments that sum up the current choice of a picker mode. The function
 * at the end of the file hands a known mode to its builder, which reads the selection from
 * `YLSelectManager`, asks `roster()` for caps and experience, and sets the numbers between
 * localized phrases. Nothing is stored here, so the line has to be built again after the selection
 * changes.
 */
#include "heroes/picker/summaryRules.h"

#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/saturated.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/StarUpSource.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"

using namespace YLSelectInstance;

namespace {

using Line = std::vector<TextSegment>;

const std::string& text(int id) {
    return LanguageConfig::Get(id);
}

TextSegment amount(int value) {
    return {std::to_string(value), Color::COLOR_GREEN};
}

TextSegment share(int part, int whole, bool isGood = true) {
    return {std::to_string(part) + "/" + std::to_string(whole), isGood ? Color::COLOR_GREEN : Color::COLOR_RED};
}

// Green once the need is met: 5 of 5 is green, 4 of 5 is red.
TextSegment progress(int reached, int needed) {
    return share(reached, needed, reached >= needed);
}

// Null also for one without a template.
const MercBaseInfo* chosenHero(int mode) {
    const MercBaseInfo* hero = YLSelectManager::getInstance().getSelectMerc(mode);
    // The builders dereference `templateOf(*hero)` without a check of their own and rely on this
    // test.
    return hero && templateOf(*hero) ? hero : nullptr;
}

// Pass only what `chosenHero` returned, null included: the template is dereferenced here.
const MercTuPoCfgVo* breakthroughOf(const MercBaseInfo* hero) {
    return hero ? roster().getTpVoByStar(templateOf(*hero)->star) : nullptr;
}

Line teamCost() {
    const int cap = YLChuzhanManager::getInstance().get_cost_by_lv(AccountInfo::level);
    return {{LanguageConfig::phrase("cost ")}, share(roster().get_now_cost(), cap)};
}

Line captain() {
    Line line = teamCost();
    const MercInitCfgVo* kind = roster().getCaptainCfg();
    if (!kind)
        return line;
    const TextSegment name{kind->name, Color::StarColor(kind->star)};
    // Counts on there being a captain whenever `getCaptainCfg()` gave a template.
    const SCMD1501Info* values = roster().getExInfoByMercId(roster().getCaptain()->mercId);
    const LeaderSkillVo* skill =
        values ? SkillMgr::getInstance().getLeaderSkillVo(values->r_lead_skill.value) : nullptr;
    // Reached without an attribute record as well as without a skill row; text 97 then stands in
    // place of the skill.
    if (!skill) {
        line.insert(line.end(), {{text(96)}, name, {","}, {text(97)}});
        return line;
    }
    const int sharers = roster().get_lead_skill_num(skill->id);
    // One plus sign for each sharer once there are two or more: three give "+++", one gives none.
    const TextSegment skillName{skill->name + std::string(sharers > 1 ? sharers : 0, '+'),
                                Color::StarColor(skill->quality)};
    line.insert(line.end(), {{text(94)}, name, {","}, {text(95)}, skillName, {" (" + skill->des + ")"}});
    return line;
}

Line members() {
    Line line = teamCost();
    const YLChuzhanManager& caps = YLChuzhanManager::getInstance();
    // Widened before adding, since the highest int plus one would overflow. A level without an
    // upgrade row leaves the line at the cost alone.
    const int next = saturated(std::int64_t{AccountInfo::level} + 1);
    if (caps.getUpgradeVo(next))
        line.push_back({LanguageConfig::phrase("{0}{1}{2}{3}）", text(98), next, text(99), caps.get_cost_by_lv(next))});
    return line;
}

Line heroToLevel() {
    const MercBaseInfo* hero = chosenHero(MERC_SELECT_SHENGJI_MAIN);
    if (!hero)
        return {};
    const int cap = roster().getLvLimit(*hero);
    // A hero whose grade has no breakthrough rule has a cap of 0 and so ends here too.
    if (hero->mercLv >= cap)
        return {{text(101), Color::COLOR_RED}};
    return {{text(102)}, amount(roster().get_up_exp(*hero)), {text(103)}, amount(cap)};
}

Line food() {
    const int eaten = roster().get_exp_eat(YLSelectManager::getInstance().getSelections(MERC_SELECT_SHENGJI_SUB));
    const MercBaseInfo* hero = chosenHero(MERC_SELECT_SHENGJI_MAIN);
    if (!hero)
        return {{text(106)}, {std::to_string(eaten)}};
    const int cap = roster().getLvLimit(*hero);
    // The climb starts at the beginning of the present level, so the experience already held is
    // added to the food's. With 30 held, 100 eaten and needs of 80 and 90, the 130 pay for one
    // level and the progress reads 100/50.
    const int gained = roster().calculate_up_lv(templateOf(*hero)->star, hero->mercLv, cap,
                                                saturated(std::int64_t{hero->mercExp} + eaten));
    return {{text(104)}, progress(eaten, roster().get_up_exp(*hero)), {text(105)}, share(hero->mercLv + gained, cap)};
}

Line heroToStarUp() {
    const MercBaseInfo* hero = chosenHero(MERC_SELECT_CP_MAIN);
    const std::optional<int> level = hero ? StarUpSource::levelFor(*hero) : std::nullopt;
    return level ? Line{{text(100)}, progress(hero->mercLv, *level)} : Line{};
}

Line heroToBreakThrough() {
    const MercBaseInfo* hero = chosenHero(MERC_SELECT_TUPO_MAIN);
    const MercTuPoCfgVo* rule = breakthroughOf(hero);
    if (!rule)
        return {};
    if (!roster().canRaiseLvLimit(*hero))
        return {{text(107), Color::COLOR_RED}};
    // The cap after one more breakthrough: a cap of 40 and a step of 5 show 45.
    return {{text(108)}, amount(roster().getLvLimit(*hero) + rule->lvGrap)};
}

Line breakthroughMaterial() {
    const MercBaseInfo* hero = chosenHero(MERC_SELECT_TUPO_MAIN);
    const MercTuPoCfgVo* rule = breakthroughOf(hero);
    if (!rule)
        return {};
    const auto count = static_cast<int>(YLSelectManager::getInstance().getSelections(MERC_SELECT_TUPO_SUB).size());
    return {{text(109) + templateOf(*hero)->name + text(110)}, progress(count, rule->num)};
}

} // namespace

std::vector<TextSegment> choiceSummary(int mode) {
    switch (mode) {
    case MERC_SELECT_MAIN: return captain();
    case MERC_SELECT_SUB: return members();
    case MERC_SELECT_SHENGJI_MAIN: return heroToLevel();
    case MERC_SELECT_SHENGJI_SUB: return food();
    case MERC_SELECT_CP_MAIN: return heroToStarUp();
    case MERC_SELECT_TUPO_MAIN: return heroToBreakThrough();
    case MERC_SELECT_TUPO_SUB: return breakthroughMaterial();
    default: return {};
    }
}
