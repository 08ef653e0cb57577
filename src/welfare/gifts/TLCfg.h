// The stamina gift of one VIP level: a row of "tili_take.xml".
#pragma once

#include "core/fields/record.h"

struct TLCfg {
    int id = 0, lv = 0;
    std::string title, des;
    int icon = 0; // a hero's head
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(TLCfg, (), (id, lv, title, des, icon, value))
