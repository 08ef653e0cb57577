#include "races/diamonds/DiamondRankRewardManager.h"

#include "core/log/SLOG.h"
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
        constexpr std::string_view fileName = "diamond_rank_reward.xml";
        SLOG::RE();
        const auto rows = XMLParser::parseItemToArray<DiamondRankRewardVo>({fileName, "item"});
        bands.emplace();
        for (const DiamondRankRewardVo& row : rows)
            (*bands)[{row.activityId, row.minRank}] = row;
        SLOG::PE(fileName);
    }
    return *bands;
}
