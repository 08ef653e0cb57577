// The records of the currencies and of the energy purchase.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD2500 {};
BOOST_DESCRIBE_STRUCT(CCMD2500, (), ())

struct SCMD2500 {
    Int16 a_power;
    unsigned b_gold{};
    unsigned c_crystal{};
    unsigned d_diamond{};
    unsigned e_honor{};
    unsigned f_fairy_point{};
    unsigned g_guild_point{};
    unsigned h_emblem_point{};
    unsigned i_call_point{};
    unsigned j_build_wood{};
    unsigned k_arena_point{};
    unsigned l_signTower_star{};
};
BOOST_DESCRIBE_STRUCT(SCMD2500, (),
                      (a_power, b_gold, c_crystal, d_diamond, e_honor, f_fairy_point, g_guild_point, h_emblem_point,
                       i_call_point, j_build_wood, k_arena_point, l_signTower_star))

struct SCMD2501Info {
    Int8 type;
    int value{}; // the new amount, not a difference
};
BOOST_DESCRIBE_STRUCT(SCMD2501Info, (), (type, value))

struct SCMD2501 {
    List<SCMD2501Info> change_list;
};
BOOST_DESCRIBE_STRUCT(SCMD2501, (), (change_list))

struct SCMD2502 {
    static constexpr int RESULT_NO_DIAMOND = 1;
    static constexpr int RESULT_HAS_ENERGY = 2;
    static constexpr int RESULT_NO_ENERGY = 3;
    static constexpr int RESULT_NO_TIME_CAN_CHARGE = 4;
    static constexpr int RESULT_NO_TIME_NO_CHARGE = 5;

    Int8 a_ResultType;
    int b_ChargeNum{};
    Int8 c_AddedTime; // further purchases at the next VIP level
    int d_Cost{};     // diamonds
};
BOOST_DESCRIBE_STRUCT(SCMD2502, (), (a_ResultType, b_ChargeNum, c_AddedTime, d_Cost))

struct SCMD2503 {};
BOOST_DESCRIBE_STRUCT(SCMD2503, (), ())

struct SCMD2504 {
    Int8 a_result;
};
BOOST_DESCRIBE_STRUCT(SCMD2504, (), (a_result))
