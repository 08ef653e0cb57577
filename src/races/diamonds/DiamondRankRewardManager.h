// The prizes of the diamond rankings, and which ranking's prizes the player looked at last. One for the run.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

// A band of places: a row of "diamond_rank_reward.xml".
struct DiamondRankRewardVo {
    int activityId = 0;
    int minRank = 0, maxRank = 0;
    std::string desc;
    int libaoId = 0; // the gift pack that it wins
};
BOOST_DESCRIBE_STRUCT(DiamondRankRewardVo, (), (activityId, minRank, maxRank, desc, libaoId))

class DiamondRankRewardManager : public Model<DiamondRankRewardManager> {
public:
    std::vector<DiamondRankRewardVo> getOneActivityArr(int activityId); // the best places first

    int currentSelectActivityId = 0;

private:
    using Bands = std::map<std::pair<int, int>, DiamondRankRewardVo>; // by activity and first place

    const Bands& table();

    std::optional<Bands> bands;
};
