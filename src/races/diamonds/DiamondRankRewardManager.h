// The prizes of the diamond rankings, and which ranking's prizes the player looked at last.
#pragma once

#include "core/fields/record.h"
#include "core/tables/Table.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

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
    DiamondRankRewardManager();

    std::vector<DiamondRankRewardVo> getOneActivityArr(int activityId) const; // the best places first

    ForRole<int> currentSelectActivityId;

private:
    Table<std::map<std::pair<int, int>, DiamondRankRewardVo>> bands; // by activity and first place
};
