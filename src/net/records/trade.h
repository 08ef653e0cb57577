// The records of the trading post.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD2600 {
    Int8 a_type_1, b_type_2, d_level, e_quality; // 0 for any
    Int8 f_account_id;                           // a flag: 1 asks for the player's own listings
    std::string g_name;
    Int16 h_sort;
};
BOOST_DESCRIBE_STRUCT(CCMD2600, (), (a_type_1, b_type_2, d_level, e_quality, f_account_id, g_name, h_sort))

struct SCMD2600Info {
    unsigned a_trade_id{}, b_account_id{}, c_world_id{};
    Int16 d_cfg_id, e_num;
    unsigned f_price{}, g_end_time{};
};
BOOST_DESCRIBE_STRUCT(SCMD2600Info, (), (a_trade_id, b_account_id, c_world_id, d_cfg_id, e_num, f_price, g_end_time))

struct SCMD2600 {
    static constexpr int MARKET = 1; // any other type brings the player's own listings

    Int8 a_type;
    List<SCMD2600Info> trade_list;
};
BOOST_DESCRIBE_STRUCT(SCMD2600, (), (a_type, trade_list))

// Offers an item.
struct CCMD2601 {
    unsigned a_world_id{}, b_price{};
};
BOOST_DESCRIBE_STRUCT(CCMD2601, (), (a_world_id, b_price))

// Buys a listing, or takes an own one back.
struct CCMD2602 {
    unsigned id{};
};
BOOST_DESCRIBE_STRUCT(CCMD2602, (), (id))
