/*
 * Reads the prize bands of all diamond rankings from their table and hands out those of one
 * activity, the best places first.
 */
#include "races/diamonds/DiamondRankRewardManager.h"

#include "core/tables/XMLParser.h"

#include <algorithm>

namespace {

std::map<std::pair<int, int>, DiamondRankRewardVo> readBands() {
    std::map<std::pair<int, int>, DiamondRankRewardVo> bands;
    // Activity and first place together are the key, so of two rows with the same pair the later
    // one replaces the earlier.
    for (const auto& row : XMLParser::parseItemToArray<DiamondRankRewardVo>({"diamond_rank_reward.xml", "item"}))
        bands[{row.activityId, row.minRank}] = row;
    return bands;
}

} // namespace

DiamondRankRewardManager::DiamondRankRewardManager() : bands(&readBands) {}

std::vector<DiamondRankRewardVo> DiamondRankRewardManager::getOneActivityArr(int activityId) const {
    std::vector<DiamondRankRewardVo> found;
    for (const auto& [key, band] : *bands)
        if (band.activityId == activityId)
            found.push_back(band);
    // Bands 4 to 10, 1 to 1 and 2 to 3 come out as 1, 2 to 3, 4 to 10. An unknown activity gives
    // an empty list.
    std::ranges::stable_sort(found, {}, &DiamondRankRewardVo::maxRank);
    return found;
}
