// The rows of the boss tower's two tables. `SignTowerManager` owns them.
#pragma once

#include "core/fields/record.h"

#include <array>

// A floor, of "signTower_pass.xml".
struct SignTowerVo {
    std::array<int, 4> drops() const { return {dropGoods1, dropGoods2, dropGoods3, dropGoods4}; }

    int id = 0;
    int bossIcon = 0, bossGroupId = 0;
    int copyId = 0;                                   // the clears that earn the first star
    int rangeTime = 0, rangeRound = 0, deadTimes = 0; // the most seconds, rounds and deaths for the other three
    int dropPackageId = 0;
    int dropGoods1 = 0, dropGoods2 = 0, dropGoods3 = 0, dropGoods4 = 0; // items; 0 is none
};
BOOST_DESCRIBE_STRUCT(SignTowerVo, (),
                      (id, bossIcon, bossGroupId, copyId, rangeTime, rangeRound, deadTimes, dropPackageId, dropGoods1,
                       dropGoods2, dropGoods3, dropGoods4))

// The price of a day's entry, of "signTower_pay.xml".
struct SignTowerPayVo {
    int id = 0; // 1 for the first
    int payNum = 0;
};
BOOST_DESCRIBE_STRUCT(SignTowerPayVo, (), (id, payNum))
