// The records of the emblem tower, of its auto-explore and of the gem tower. Their other requests are empty or a byte.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD2800 {
    int a_towerId{}; // the floor to fight next
    Int8 b_freeRest;
    Int8 c_vipRest;
    std::string d_bossName;
};
BOOST_DESCRIBE_STRUCT(SCMD2800, (), (a_towerId, b_freeRest, c_vipRest, d_bossName))

struct SCMD2801 {
    int a_integral{};
};
BOOST_DESCRIBE_STRUCT(SCMD2801, (), (a_integral))

// A champion's slot.
struct SCMD2804 {
    Int16 a_leiZhuId;
    Int8 b_hasHold; // 0: its monsters hold it, and the rest means nothing
    Int16 c_icon;
    std::string d_name;
    Int32 e_accountId;
};
BOOST_DESCRIBE_STRUCT(SCMD2804, (), (a_leiZhuId, b_hasHold, c_icon, d_name, e_accountId))

struct SCMD2806 {
    List<SCMD2804> a_leiZhuArr;
};
BOOST_DESCRIBE_STRUCT(SCMD2806, (), (a_leiZhuArr))

// The byte of 2016.
namespace ExploreOrder {
inline constexpr int start = 1, cancel = 2;
}

struct SCMD2015Info {
    Int16 a_floor;
    int b_point{};
    int c_gold{};
    std::uint32_t d_end_time{}; // in server seconds
};
BOOST_DESCRIBE_STRUCT(SCMD2015Info, (), (a_floor, b_point, c_gold, d_end_time))

struct SCMD2015 {
    List<SCMD2015Info> a_list; // empty without a run
};
BOOST_DESCRIBE_STRUCT(SCMD2015, (), (a_list))

struct SCMD2300Merc {
    int a_mercId{};
};
BOOST_DESCRIBE_STRUCT(SCMD2300Merc, (), (a_mercId))

struct SCMD2300 {
    Int16 a_bigbout;
    Int8 b_smallbout;
    List<SCMD2300Merc> c_paichu; // the heroes that are used up
    Int16 d_freeResetCount;
    Int16 e_costResetCount;
    Int16 f_needVipLevel; // for more resets; 0 or less when none gives any
};
BOOST_DESCRIBE_STRUCT(SCMD2300, (),
                      (a_bigbout, b_smallbout, c_paichu, d_freeResetCount, e_costResetCount, f_needVipLevel))

struct CCMD2301 {
    List<int> a_mercs;
};
BOOST_DESCRIBE_STRUCT(CCMD2301, (), (a_mercs))

struct SCMD2301 {
    int a_mapId{};
};
BOOST_DESCRIBE_STRUCT(SCMD2301, (), (a_mapId))
