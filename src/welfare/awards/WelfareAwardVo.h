// One step of the level award or of a charge award: its row of "welfare_jl.xml", and the server's last word on it.
// WelfareXmlMgr owns the rows; `WelfareAwards` writes into them.
#pragma once

#include "core/fields/record.h"

struct WelfareAwardVo {
    int id = 0, progress = 0;
    int goodsId = 0, goodsNum = 0, ylId = 0, ylNum = 0, gold = 0, crystal = 0, diamond = 0;
    std::string name, describe, describe2;
    int icon = 0;

    int getStatus = 0; // an `AwardState`
};
BOOST_DESCRIBE_STRUCT(WelfareAwardVo, (),
                      (id, progress, goodsId, goodsNum, ylId, ylNum, gold, crystal, diamond, name, describe, describe2,
                       icon))
