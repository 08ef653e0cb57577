// The records of the daily activeness, the sign-in and the card draw. Their other requests are empty or single bytes.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD601Info {
    Int8 a_missionId, b_activePoints;
    Int8 c_hashFinishTimes, d_missionTimes; // done, and needed
};
BOOST_DESCRIBE_STRUCT(SCMD601Info, (), (a_missionId, b_activePoints, c_hashFinishTimes, d_missionTimes))

struct SCMD601 {
    List<SCMD601Info> b_activeList;
};
BOOST_DESCRIBE_STRUCT(SCMD601, (), (b_activeList))

struct SCMD602Info {
    Int8 a_needPoints; // which also names the bag
    Int16 b_bagId;     // an item
    Int8 b_goodsNum;
    Int8 c_bagStatus; // 0 until it is claimed
};
BOOST_DESCRIBE_STRUCT(SCMD602Info, (), (a_needPoints, b_bagId, b_goodsNum, c_bagStatus))

struct SCMD602 {
    List<SCMD602Info> bagList;
};
BOOST_DESCRIBE_STRUCT(SCMD602, (), (bagList))

struct CCMD603 {
    Int8 a_needPoints;
};
BOOST_DESCRIBE_STRUCT(CCMD603, (), (a_needPoints))

struct SCMD3900Get {
    Int8 a_day;
};
BOOST_DESCRIBE_STRUCT(SCMD3900Get, (), (a_day))

struct SCMD3900 {
    Int8 a_activeDay;
    List<SCMD3900Get> b_canGet;
    Int8 c_turn;
};
BOOST_DESCRIBE_STRUCT(SCMD3900, (), (a_activeDay, b_canGet, c_turn))

struct SCMD3901 {
    Int8 a_day; // 0 or less: nothing was claimed
};
BOOST_DESCRIBE_STRUCT(SCMD3901, (), (a_day))

struct SCMD3902Info {
    Int8 a_hasGetGoodsId; // a reward's number within its turn
};
BOOST_DESCRIBE_STRUCT(SCMD3902Info, (), (a_hasGetGoodsId))

struct SCMD3902 {
    Int8 a_currentTurn;
    Int8 b_nowGetNum; // draws left
    List<SCMD3902Info> c_hasGetList;
};
BOOST_DESCRIBE_STRUCT(SCMD3902, (), (a_currentTurn, b_nowGetNum, c_hasGetList))

struct SCMD3903 {
    static constexpr int ERROR_NO_DRAWS = 903, ERROR_ALL_TAKEN = 904; // the refusals of a draw

    Int8 a_rewardId;
};
BOOST_DESCRIBE_STRUCT(SCMD3903, (), (a_rewardId))
