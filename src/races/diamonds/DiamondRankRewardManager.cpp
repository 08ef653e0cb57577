#include "races/diamonds/DiamondRankRewardManager.h"

#include "core/tables/XMLParser.h"

#include <algorithm>

std::vector<DiamondRankRewardVo> DiamondRankRewardManager::getOneActivityArr(int activityId) {
    std::vector<DiamondRankRewardVo> found;
    for (const auto& [key, band] : table())
        if (band.activityId == activityId)
            found.push_back(band);
    std::ranges::stable_sort(found, {}, &DiamondRankRewardVo::maxRank);
    return found;
}

const DiamondRankRewardManager::Bands& DiamondRankRewardManager::table() {
    if (!bands) {
        bands.emplace();
        for (const auto& row : XMLParser::parseItemToArray<DiamondRankRewardVo>({"diamond_rank_reward.xml", "item"}))
            (*bands)[{row.activityId, row.minRank}] = row;
    }
    return *bands;
}
