/*
 * Builds the lists of heroes that the pickers offer. `getMercs` applies the switches of a
 * `HeroFilter` in one pass over the roster, and the other methods narrow its result by a rule of
 * their own. A mode above 0 also leaves out heroes chosen in the modes it conflicts with, so those
 * lists depend on the present selections.
 */
#include "heroes/picker/YLFilterHelper.h"

#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/StarUpSource.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>
#include <set>

using namespace YLSelectInstance;

namespace {

constexpr int tradedGrade = 4;

std::set<int> chosenElsewhere(int mode) {
    if (mode <= 0)
        return {};
    YLSelectManager& choices = YLSelectManager::getInstance();
    std::set<int> mercIds;
    for (const int other : choices.getSelectInfo(mode).conflicts)
        for (const int mercId : choices.getSelections(other))
            mercIds.insert(mercId);
    return mercIds;
}

template <class Test>
std::vector<MercBaseInfo> only(std::vector<MercBaseInfo> heroes, Test holds) {
    std::erase_if(heroes, std::not_fn(holds));
    return heroes;
}

} // namespace

std::vector<MercBaseInfo> YLFilterHelper::getMercs(int mode, const HeroFilter& keep) {
    YLStartManager& roster = YLStartManager::getInstance();
    const std::set<int> taken = chosenElsewhere(mode);
    return roster.heroesWhere([&](const MercBaseInfo& hero, const MercInitCfgVo& kind) {
        // A `has` switch that is on admits such heroes but doesn't demand them, whereas `jyOnly`
        // demands elite ones. `minStar` itself is still admitted.
        return !taken.contains(hero.mercId) && (keep.hasBattle || hero.isChuZhan <= 0) &&
               (keep.hasMain || !roster.isMainHero(kind)) && (keep.has0 || !kind.isMaterialCard()) &&
               (keep.hasSuper || !roster.isBreakthroughMaterial(hero.mercCfgId)) && kind.star >= keep.minStar &&
               (keep.hasLock || hero.isLock <= 0) && (!keep.jyOnly || kind.isElite());
    });
}

std::vector<MercBaseInfo> YLFilterHelper::getTpMainMercs(int type) {
    return only(getMercs(MERC_SELECT_TUPO_MAIN, {.minStar = YLStartManager::LOWEST_BREAKTHROUGH_GRADE}),
                [&](const auto& hero) { return type != 1 || YLStartManager::getInstance().canBreakThroughNow(hero); });
}

std::vector<MercBaseInfo> YLFilterHelper::getTpSubMercs() {
    YLStartManager& roster = YLStartManager::getInstance();
    const std::vector<int> chosen = YLSelectManager::getInstance().getSelections(MERC_SELECT_TUPO_MAIN);
    // With no main hero chosen, or one without a template, there is nothing to offer.
    const MercInitCfgVo* kind = chosen.empty() ? nullptr : templateOf(*roster.getBaseInfoByMercId(chosen.front()));
    if (!kind)
        return {};

    std::vector<int> serving = roster.breakthroughMaterialsOf(*kind);
    serving.push_back(kind->id);
    if (const MercTuPoCfgVo* rule = roster.getTpVoByStar(kind->star))
        serving.push_back(rule->tpId); // offered to the main hero too, although `checkCanTuPo` doesn't count it
    // With `has0` or `hasSuper` off, `getMercs` would drop material cards before this match could
    // find them.
    return only(getMercs(MERC_SELECT_TUPO_SUB, {.hasBattle = false, .has0 = true, .hasSuper = true}),
                [&](const auto& hero) { return std::ranges::count(serving, hero.mercCfgId) > 0; });
}

std::vector<MercBaseInfo> YLFilterHelper::getCp() {
    return only(getMercs(MERC_SELECT_CP_MAIN, {.hasSuper = true}),
                [](const auto& hero) { return StarUpSource::levelFor(hero).has_value(); });
}

std::vector<MercBaseInfo> YLFilterHelper::getCanCp() {
    return only(getCp(), &StarUpSource::isReady);
}

std::vector<MercBaseInfo> YLFilterHelper::getYingLingExchangeArr() {
    // Mode 0 ignores what is chosen in other pickers. What remains are elite heroes of grade 4
    // that are neither locked nor main heroes.
    return only(getMercs(0, {.hasBattle = false, .hasMain = false, .hasSuper = true, .hasLock = false, .jyOnly = true}),
                [](const auto& hero) { return templateOf(hero)->star == tradedGrade; });
}
