#include "heroes/picker/YLSortHelper.h"

#include "heroes/roster/YLStartManager.h"
#include "items/bag/LendingSource.h"

#include <algorithm>
#include <array>

namespace {

// The lower key goes first.
std::array<int, 6> sortKey(const MercBaseInfo& hero) {
    const int lent = LendingSource::isLent(hero.mercId);
    if (hero.isChuZhan == MercBaseInfo::BATTLE_TEAM || hero.isChuZhan == MercBaseInfo::MATES)
        return {lent, hero.isChuZhan, hero.pos};

    constexpr int afterTheLineUp = MercBaseInfo::MATES + 1;
    const MercInitCfgVo* row = YLStartManager::getInstance().getMercInitCfgVo(hero.mercCfgId);
    return {lent, afterTheLineUp, -hero.mercLv, row ? -row->star : 0, row ? -row->cost : 0, -hero.mercCfgId};
}

} // namespace

int YLSortHelper::NormalSort(const MercBaseInfo& first, const MercBaseInfo& second) {
    return sortKey(first) < sortKey(second) ? -1 : 1;
}

std::vector<MercBaseInfo> YLSortHelper::sorted(std::vector<MercBaseInfo> heroes) {
    std::ranges::stable_sort(heroes,
                             [](const auto& first, const auto& second) { return NormalSort(first, second) < 0; });
    return heroes;
}
