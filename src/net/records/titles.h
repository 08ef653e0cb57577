// The records of the titles that the top places of the rankings carry.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD4800 {};
BOOST_DESCRIBE_STRUCT(CCMD4800, (), ())

struct SCMD4800Info {
    Int8 a_titleType; // the ranking
    Int16 b_titleId;
};
BOOST_DESCRIBE_STRUCT(SCMD4800Info, (), (a_titleType, b_titleId))

struct SCMD4800 {
    List<SCMD4800Info> a_myTitleLis;
};
BOOST_DESCRIBE_STRUCT(SCMD4800, (), (a_myTitleLis))

struct CCMD4803 {};
BOOST_DESCRIBE_STRUCT(CCMD4803, (), ())

struct SCMD4803Info {
    Int8 a_titleType;
    Int16 b_rank, c_titleId;
    Int32 d_playerId; // in the guild ranking, the guild's id
    std::string e_playerName;
};
BOOST_DESCRIBE_STRUCT(SCMD4803Info, (), (a_titleType, b_rank, c_titleId, d_playerId, e_playerName))

struct SCMD4803 {
    List<SCMD4803Info> a_titleRankList;
};
BOOST_DESCRIBE_STRUCT(SCMD4803, (), (a_titleRankList))
