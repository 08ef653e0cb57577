// The records of the recharge and spending promotions, the investment plan and the overseas payment's relay.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD4102GetLev {
    Int16 a_lev;
};
BOOST_DESCRIBE_STRUCT(SCMD4102GetLev, (), (a_lev))

// The progress of one kind of promotion. It is asked for with that kind as a single byte.
struct SCMD4102 {
    Int8 a_type;
    int b_remainCharge{}; // what is missing to the next tier
    Int16 c_nextlev;
    List<SCMD4102GetLev> d_gets; // reached and not claimed
};
BOOST_DESCRIBE_STRUCT(SCMD4102, (), (a_type, b_remainCharge, c_nextlev, d_gets))

struct CCMD4103 {
    Int8 a_type;
    Int16 b_lev;
};
BOOST_DESCRIBE_STRUCT(CCMD4103, (), (a_type, b_lev))

struct SCMD4104Info {
    int a_tar{}; // the amount that reaches the tier
    Int16 b_cfg;
    Text c_des;
    Int8 d_career;
    Text f_name;
    int g_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD4104Info, (), (a_tar, b_cfg, c_des, d_career, f_name, g_num))

struct SCMD4104 {
    List<SCMD4104Info> a_firsh_charge_items, b_charge_items, c_consume_items;
};
BOOST_DESCRIBE_STRUCT(SCMD4104, (), (a_firsh_charge_items, b_charge_items, c_consume_items))

// A payment that the game server hands to the payment service. Its address may hold a card's password.
struct CCMD4212 {
    Text a_type, b_amount, c_url;
    Text d_payload; // the order's id
};
BOOST_DESCRIBE_STRUCT(CCMD4212, (), (a_type, b_amount, c_url, d_payload))

struct CCMD4700 {};
BOOST_DESCRIBE_STRUCT(CCMD4700, (), ())

struct SCMD4700PlanInfo {
    Int8 a_planId;
};
BOOST_DESCRIBE_STRUCT(SCMD4700PlanInfo, (), (a_planId))

struct SCMD4700canRewardInfo {
    Int16 a_rewardId;
};
BOOST_DESCRIBE_STRUCT(SCMD4700canRewardInfo, (), (a_rewardId))

struct SCMD4700hasRewardInfo {
    Int16 a_rewardId;
};
BOOST_DESCRIBE_STRUCT(SCMD4700hasRewardInfo, (), (a_rewardId))

struct SCMD4700 {
    List<SCMD4700PlanInfo> a_hasBuyPlanList;
    List<SCMD4700canRewardInfo> b_canGetRewardList; // the claimed ones stay in it
    List<SCMD4700hasRewardInfo> c_hasGetRewardList;
};
BOOST_DESCRIBE_STRUCT(SCMD4700, (), (a_hasBuyPlanList, b_canGetRewardList, c_hasGetRewardList))

struct CCMD4701 {
    Int8 a_investPlanId;
};
BOOST_DESCRIBE_STRUCT(CCMD4701, (), (a_investPlanId))

struct CCMD4702 {
    Int16 a_investPlanRewardId;
};
BOOST_DESCRIBE_STRUCT(CCMD4702, (), (a_investPlanRewardId))

struct SCMD4703Invest {
    Int8 a_id;
    Text b_name;
    int c_need_diamond{};
    int d_gold{}, e_diamond{}; // what it returns in all
    Int16 f_rate, g_itemCfg, h_itemNum;
};
BOOST_DESCRIBE_STRUCT(SCMD4703Invest, (),
                      (a_id, b_name, c_need_diamond, d_gold, e_diamond, f_rate, g_itemCfg, h_itemNum))

struct SCMD4703Award {
    Int8 a_id, b_lv, c_invest_id;
    Int16 d_itemId;
    Int8 e_itemNum;
    int f_gold{}, g_diamond{};
};
BOOST_DESCRIBE_STRUCT(SCMD4703Award, (), (a_id, b_lv, c_invest_id, d_itemId, e_itemNum, f_gold, g_diamond))

struct SCMD4703 {
    List<SCMD4703Invest> a_Invest_list;
    List<SCMD4703Award> b_Award_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4703, (), (a_Invest_list, b_Award_list))
