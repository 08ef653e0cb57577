// The records of the rankings that timed activities keep.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addRankRecords(CommandMap& map);

struct CCMD1306 {
    Int16 a_type; // of the ranking
};
BOOST_DESCRIBE_STRUCT(CCMD1306, (), (a_type))

struct SCMD1306Node {
    Int16 a_rank; // from 1
    Int32 b_userId;
    std::string c_userName, d_guildName;
    Int16 e_userLv, f_headPicID, g_ServerId;
    Int32 h_specialVal; // the score
};
BOOST_DESCRIBE_STRUCT(SCMD1306Node, (),
                      (a_rank, b_userId, c_userName, d_guildName, e_userLv, f_headPicID, g_ServerId, h_specialVal))

struct SCMD1306 {
    // The diamond rankings take these types, and the summon races all others.
    static constexpr int diamondTypes[] = {11, 12, 13, 14, 15, 21, 23, 24, 25, 26};

    bool hasGetReward() const { return b_hasGetReward.value == 1; }

    Int16 a_type;
    Int8 b_hasGetReward;
    List<SCMD1306Node> c_rankList; // best first, and then the player's own row if he has one
};
BOOST_DESCRIBE_STRUCT(SCMD1306, (), (a_type, b_hasGetReward, c_rankList))

// Claims a ranking's prize.
struct CCMD1310 {
    Int16 a_rankType;
};
BOOST_DESCRIBE_STRUCT(CCMD1310, (), (a_rankType))
