// A row of "vip_level.xml": what one VIP level allows. Row n is level n.
#pragma once

#include "net/records/vip.h"

#include <vector>

struct VipLevelVo {
    static constexpr int HIGHEST_LEVEL = 12;

    int id = 0;     // the level
    int itemId = 0; // whose icon stands for the level's gift pack
    std::string vipTitle;
    int type1 = 0, type2 = 0, type3 = 0, type4 = 0, type5 = 0, type6 = 0, type7 = 0, type8 = 0, type9 = 0, type10 = 0,
        type11 = 0, type12 = 0, type13 = 0; // their numbers are not the privileges' codes: ask `limitOf`
    int talentNum = 0;                      // how many heroes may train a talent at once
    int villageNum = 0, yingLingUpNum = 0;
    int yinglingExNum = 0; // the free refreshes of the hero exchange

    std::vector<SCMDVIPPrivilege> privilegesArr() const; // in the order of the columns
    int limitOf(int code) const;                         // 0 for a code without a column
};
BOOST_DESCRIBE_STRUCT(VipLevelVo, (),
                      (id, itemId, vipTitle, type1, type2, type3, type4, type5, type6, type7, type8, type9, type10,
                       type11, type12, type13, talentNum, villageNum, yingLingUpNum, yinglingExNum))
