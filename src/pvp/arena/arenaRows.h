// The rows of the arena's two tables. Each holds for a range of ranks, both ends included.
#pragma once

#include "core/fields/record.h"

struct ArenaRankPointCfg {
    bool inRange(int rank) const { return rank_min_limit <= rank && rank <= rank_max_limit; }

    int rank_min_limit = 0, rank_max_limit = 0;
    int point = 0;
};
BOOST_DESCRIBE_STRUCT(ArenaRankPointCfg, (), (rank_min_limit, rank_max_limit, point))

struct ArenaRankRewardCfg {
    bool inRange(int rank) const { return rank_min_limit <= rank && rank <= rank_max_limit; }

    int type = 0; // for a player's rank, or for a server group's
    int rank_min_limit = 0, rank_max_limit = 0;
    int reward_id = 0, reward_num = 0;
};
BOOST_DESCRIBE_STRUCT(ArenaRankRewardCfg, (), (type, rank_min_limit, rank_max_limit, reward_id, reward_num))
