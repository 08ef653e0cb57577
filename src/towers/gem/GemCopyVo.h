// A floor of the gem tower: a row of "copy_gem.xml". `GemCopyMgr` owns the rows; they last for the whole run.
#pragma once

#include "core/fields/record.h"

struct GemCopyVo {
    static constexpr int floorsInBigFloor = 4;

    bool isFirst() const { return bigbout == 1 && smallbout == 1; }

    int bigbout = 0, smallbout = 0; // each from 1
    std::string description;
    int bossId = 0; // a monster
    std::string bossSkill;
    std::string awarddes; // in colour markup
    int resetCost = 0;
    int onceMerc = 0; // 1: it uses its heroes up
    int mercNum = 0;  // the most heroes that may go
    int mapId = 0;    // for the server, which names the scene to fight
    int resetId = 0;  // the big floor that a reset returns to; 0 or less allows none
};
BOOST_DESCRIBE_STRUCT(GemCopyVo, (),
                      (bigbout, smallbout, description, bossId, bossSkill, awarddes, resetCost, onceMerc, mercNum,
                       mapId, resetId))
