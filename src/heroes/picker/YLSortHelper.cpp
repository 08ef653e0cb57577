/*
 * Sorts heroes by turning each into a short array of numbers. A comparator supplies a function
 * from `Traits` to `Keys`, and `compare` decides by the first entry in which the two arrays
 * differ, the lower going first. Values that should run from high to low are therefore negated,
 * and yes-or-no values count as 1 or 0, which puts the "yes" last. Entries left out are 0 and so
 * don't matter between heroes with the same layout of keys.
 */
#include "heroes/picker/YLSortHelper.h"

#include "heroes/roster/YLStartManager.h"
#include "pages/sources/GuildSource.h"

#include <algorithm>
#include <array>

namespace {

constexpr int experienceCard = 1000;

// In 64 bits, so that any number of a table can be negated.
struct Traits {
    explicit Traits(const MercBaseInfo& hero)
        : lent(GuildSource::isLent(hero.mercId)), team(hero.isChuZhan), pos(hero.pos), level(hero.mercLv),
          cfgId(hero.mercCfgId) {
        // A hero without a template keeps star and cost 0, so it sorts as the lowest in both.
        if (const MercInitCfgVo* kind = templateOf(hero)) {
            star = kind->star;
            cost = kind->cost;
        }
    }
    bool isMaterial() const { return YLStartManager::getInstance().isBreakthroughMaterial(static_cast<int>(cfgId)); }

    std::int64_t lent, team, pos, level, cfgId, star = 0, cost = 0;
};

using Keys = std::array<std::int64_t, 6>; // the lower go first

int compare(const MercBaseInfo& first, const MercBaseInfo& second, Keys (*keysOf)(const Traits&)) {
    // Equal keys give 1 whichever hero comes first. `sorted` tests just for a negative result, so
    // it takes such heroes as equal and keeps their order.
    return keysOf(Traits(first)) < keysOf(Traits(second)) ? -1 : 1;
}

} // namespace

int YLSortHelper::NormalSort(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second, [](const Traits& h) {
        // Puts everyone outside the line-up behind the mates. The line-up goes by position; the
        // rest by level downwards, so that 40 comes before 30 because -40 is less than -30.
        constexpr int afterTheLineUp = MercBaseInfo::MATES + 1;
        if (h.team == MercBaseInfo::BATTLE_TEAM || h.team == MercBaseInfo::MATES)
            return Keys{h.lent, h.team, h.pos};
        return Keys{h.lent, afterTheLineUp, -h.level, -h.star, -h.cost, -h.cfgId};
    });
}

int YLSortHelper::NormalSort2(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second, [](const Traits& h) { return Keys{h.lent, -h.level, -h.star, -h.cost, -h.cfgId}; });
}

int YLSortHelper::NormalSortSJXS(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second, [](const Traits& h) {
        // The comparison is 0 for an experience card and 1 for others, which brings the cards to
        // the front, though still behind no lent hero: `lent` is compared earlier.
        return Keys{h.lent, h.cfgId != experienceCard, h.star, h.level, h.cost, h.cfgId};
    });
}

int YLSortHelper::NormalSortTPSub(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second,
                   [](const Traits& h) { return Keys{h.lent, h.isMaterial(), h.star, h.level, h.cost, h.cfgId}; });
}

int YLSortHelper::sortLv(const MercBaseInfo& first, const MercBaseInfo& second) {
    // Equal levels are decided by cost, without a look at the stars; lent heroes aren't set apart.
    return compare(first, second, [](const Traits& h) { return Keys{-h.level, -h.cost, -h.cfgId}; });
}

int YLSortHelper::sortLvDown(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second, [](const Traits& h) { return Keys{h.level, h.cost, h.cfgId}; });
}

int YLSortHelper::sortStar(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second, [](const Traits& h) { return Keys{-h.star, -h.level, -h.cost, -h.cfgId}; });
}

int YLSortHelper::sortStarDown(const MercBaseInfo& first, const MercBaseInfo& second) {
    // Unlike `sortStar`, this passes over the level: equal stars go straight to cost.
    return compare(first, second, [](const Traits& h) { return Keys{h.star, h.cost, h.cfgId}; });
}

int YLSortHelper::sortDecompose(const MercBaseInfo& first, const MercBaseInfo& second) {
    return compare(first, second, [](const Traits& h) {
        // Level weighs more than stars here: a five-star hero at level 1 goes before a three-star
        // one at level 2. Breakthrough materials go last.
        return Keys{h.isMaterial(), h.level, h.star, h.cost, h.cfgId};
    });
}

std::vector<MercBaseInfo> YLSortHelper::sorted(std::vector<MercBaseInfo> heroes, Comparator* order) {
    // Works on its own copy of the list. `order` is called without a test, so it must not be null.
    std::ranges::stable_sort(heroes, [&](const auto& first, const auto& second) { return order(first, second) < 0; });
    return heroes;
}
