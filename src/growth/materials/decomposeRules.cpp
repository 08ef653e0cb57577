/*
 * Decides which heroes can be decomposed, in steps that build on each other: eligible, then also
 * unlocked, then also plain enough for "select all". The verdict puts the same matters into words
 * for the player, and the lists choose and sort the heroes to show. Most checks need the hero's
 * template and treat a hero without one as unfit.
 */
#include "growth/materials/decomposeRules.h"

#include "core/tables/LanguageConfig.h"
#include "growth/sharedTexts.h"
#include "heroes/picker/YLSortHelper.h"
#include "heroes/roster/YLStartManager.h"
#include "items/materials/YLCailiaoMgr.h"
#include "pages/sources/GuildSource.h"

using decomposeRules::Filter;

namespace {

constexpr int lowestGrade = 3, preciousGrade = 4, highestGrade = 5;
constexpr int experienceCard = 1000;

bool isIndispensable(const MercInitCfgVo& kind) {
    YLStartManager& roster = YLStartManager::getInstance();
    return roster.isBreakthroughMaterial(kind.id) || roster.isMainHero(kind);
}

// The star filters take 3 to 5 and 1 to 2. A hero with 0 or 6 stars appears under neither, but
// still under `all`.
bool passes(Filter filter, const MercInitCfgVo& kind) {
    switch (filter) {
    case Filter::highStars: return kind.star >= lowestGrade && kind.star <= highestGrade;
    case Filter::lowStars: return kind.star >= 1 && kind.star < lowestGrade;
    case Filter::specialCards:
        return kind.isMaterialCard() || YLStartManager::getInstance().isBreakthroughMaterial(kind.id);
    default: return true;
    }
}

} // namespace

// Fit are heroes at level 1, on the bench, not lent, not indispensable, and of a star grade that
// has a decompose text. The lock is left out so that the screen can show a locked hero as eligible
// and warn at a tap.
bool decomposeRules::isEligible(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind && hero.mercLv == 1 && hero.isChuZhan == MercBaseInfo::BENCH && !isIndispensable(*kind) &&
           !GuildSource::isLent(hero.mercId) && !YLCailiaoMgr::getInstance().getDecomposeDes(kind->star).empty();
}

bool decomposeRules::mayBeSelected(const MercBaseInfo& hero) {
    return isEligible(hero) && hero.isLock <= 0;
}

bool decomposeRules::isTakenBySelectAll(const MercBaseInfo& hero) {
    // mayBeSelected() has to come first: it proves that the template exists, which the last check
    // dereferences. With precious heroes out, nothing of 4 stars or more is taken.
    return mayBeSelected(hero) && !isPrecious(hero) && !templateOf(hero)->isElite();
}

bool decomposeRules::isPrecious(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind && kind->star >= preciousGrade;
}

// The first obstacle found is the one told, so the order matters: a locked 2-star hero at level 10
// reads as too low in stars, not as locked or levelled. An unknown template gives an empty text.
std::string decomposeRules::verdict(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    if (!kind)
        return "";
    if (kind->star < lowestGrade)
        return LanguageConfig::phrase("不可分解（星级小于3）");
    if (hero.mercLv > 1)
        return LanguageConfig::phrase("不可分解（等级大于1）");
    if (hero.isChuZhan > MercBaseInfo::BENCH)
        return LanguageConfig::phrase("不可分解（上阵状态中）");
    if (GuildSource::isLent(hero.mercId))
        return LanguageConfig::Get(lentText);
    if (hero.isLock > 0)
        return LanguageConfig::phrase("不可分解（已被锁定）");
    return isIndispensable(*kind) ? LanguageConfig::phrase("不可分解")
                                  : YLCailiaoMgr::getInstance().getDecomposeDes(kind->star);
}

std::vector<MercBaseInfo> decomposeRules::heroesOnScreen(Filter filter) {
    const auto isListed = [filter](const MercBaseInfo&, const MercInitCfgVo& kind) { return passes(filter, kind); };
    return YLSortHelper::sorted(YLStartManager::getInstance().heroesWhere(isListed), YLSortHelper::sortDecompose);
}

std::vector<MercBaseInfo> decomposeRules::heroesInBag() {
    std::vector<MercBaseInfo> heroes = heroesOnScreen(Filter::all);
    // Compares the template id, not the hero's own id, so all copies of the card go.
    std::erase_if(heroes, [](const MercBaseInfo& hero) { return hero.mercCfgId == experienceCard; });
    return heroes;
}
