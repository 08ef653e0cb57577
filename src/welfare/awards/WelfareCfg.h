// An upgrade target: a row of "welfare.xml" with its one reward, and the server's last word on it.
#pragma once

#include "core/fields/record.h"

struct WelfareCfg {
    int id = 0, process = 0;
    int type = 0, value = 0, num = 0; // an `AwardType` from item to gold, or 0; the item's or the hero's table id
    std::string name, des, des2;
    int state = 0; // an `AwardState`
};

// As it stands in the file, with a column for each kind of reward.
struct WelfareRow {
    WelfareCfg target() const; // with the first of them that is given

    int id = 0, process = 0;
    int item_id = 0, item_num = 0, role_id = 0, role_num = 0, diamond = 0, wood = 0, gold = 0;
    std::string name, des, des2;
};
BOOST_DESCRIBE_STRUCT(WelfareRow, (),
                      (id, process, item_id, item_num, role_id, role_num, diamond, wood, gold, name, des, des2))
