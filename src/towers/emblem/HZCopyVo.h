// The rows of the emblem tower's two tables. `HZCopyMgr` owns them; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

#include <array>

// A floor, of "emblem_copy.xml". Ten make a big level.
struct HZCopyVo {
    int id = 0;
    int bigLev = 0;
    int secondLev = 0; // its place in the big level, from 1
    std::string name;
    int integral = 0; // the emblem points that it pays
    int dropId = 0;
    std::string dropDes;
    int scendId = 0; // the scene of its fight
    int resetCost = 0;
    int resetId = 0; // the floor that a reset returns to
    int boss = 0;    // its champion's slot, or 0
};
BOOST_DESCRIBE_STRUCT(HZCopyVo, (),
                      (id, bigLev, secondLev, name, integral, dropId, dropDes, scendId, resetCost, resetId, boss))

// A champion's slot, of "emble_leizhu.xml".
struct HZLeiZhuVo {
    struct Prize {
        int itemId, count; // the item 0 is none
    };

    std::array<Prize, 3> prizes() const {
        return {{{rewardIId, rewardINum}, {rewardIIId, rewardIINum}, {rewardIIIId, rewardIIINum}}};
    }

    int id = 0;
    int bigLv = 0;
    int bossGroupId = 0; // the monsters that hold it while no player does
    int rewardIId = 0, rewardINum = 0;
    int rewardIIId = 0, rewardIINum = 0;
    int rewardIIIId = 0, rewardIIINum = 0;
};
BOOST_DESCRIBE_STRUCT(HZLeiZhuVo, (),
                      (id, bigLv, bossGroupId, rewardIId, rewardINum, rewardIIId, rewardIINum, rewardIIIId,
                       rewardIIINum))
