// A recharge tier: a row of "welfare_cz.xml".
#pragma once

#include "core/fields/record.h"

struct WelfareChargeVo {
    std::string desc() const; // what the channel's payment calls it

    int id = 0, diamond = 0, money = 0;
    int is_double = 0;  // 1: a first recharge pays more,
    double value = 0;   // by this factor
    int ex_diamond = 0; // all that it pays while
    int hd_id = 0;      // this activity runs
    int channel = 0;
};
BOOST_DESCRIBE_STRUCT(WelfareChargeVo, (), (id, diamond, money, is_double, value, ex_diamond, hd_id, channel))
