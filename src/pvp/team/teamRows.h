// The table rows of the team battles. `PvpTeamOverServerMgr` owns them for the whole run.
#pragma once

#include "core/fields/record.h"

// A medal tier: "pvpTeam_XunZhang.xml", by rising points.
struct XunZhangVo {
    int id = 0;
    int integration = 0; // the points from which it holds
    std::string attr1, attr2, attr3, attr4, attr5;
    double attrValue1 = 0, attrValue2 = 0, attrValue3 = 0, attrValue4 = 0, attrValue5 = 0; // 0.01 is one per cent
};
BOOST_DESCRIBE_STRUCT(XunZhangVo, (),
                      (id, integration, attr1, attr2, attr3, attr4, attr5, attrValue1, attrValue2, attrValue3,
                       attrValue4, attrValue5))

// A line to read while matching: "pvpTeam_randomWord.xml".
struct RandomWordVo {
    int id = 0;
    std::string randomWord;
};
BOOST_DESCRIBE_STRUCT(RandomWordVo, (), (id, randomWord))
