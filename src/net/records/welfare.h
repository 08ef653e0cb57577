// The records of the welfare centre, and those by which the server announces its timed activities.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// Alone it is command 4201. The times are server seconds.
struct SCMD42Activity {
    Int16 a_id;
    int b_endTime = 0;
    Int8 c_isShow, d_isShowTips;
    int e_prepareTime = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD42Activity, (), (a_id, b_endTime, c_isShow, d_isShowTips, e_prepareTime))

struct SCMD4200 {
    List<SCMD42Activity> a_activities;
};
BOOST_DESCRIBE_STRUCT(SCMD4200, (), (a_activities))

struct SCMD4202 {
    Int16 a_id;
};
BOOST_DESCRIBE_STRUCT(SCMD4202, (), (a_id))

struct SCMD4210Info {
    Int8 a_type;
    Int16 b_value; // in hundredths
};
BOOST_DESCRIBE_STRUCT(SCMD4210Info, (), (a_type, b_value))

struct SCMD4210 {
    List<SCMD4210Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4210, (), (a_list))

// One of today's intervals of an activity, in server seconds.
struct SCMD4211Node {
    Int16 a_id;
    Int32 b_beginTime, c_endTime;
};
BOOST_DESCRIBE_STRUCT(SCMD4211Node, (), (a_id, b_beginTime, c_endTime))

struct SCMD4211 {
    List<SCMD4211Node> a_infoList;
};
BOOST_DESCRIBE_STRUCT(SCMD4211, (), (a_infoList))

namespace AwardState {

enum : int { notEarned, claimable, claimed };

} // namespace AwardState

// An award or an upgrade target, its step and its `AwardState`. Alone it is command 4001.
struct WelfareInfo {
    Int16 a_id;
    Int8 b_process, c_state;
};
BOOST_DESCRIBE_STRUCT(WelfareInfo, (), (a_id, b_process, c_state))

struct SCMD4000 {
    List<WelfareInfo> a_normal, b_charge;
};
BOOST_DESCRIBE_STRUCT(SCMD4000, (), (a_normal, b_charge))

// A prize of the magic circle that has been won.
struct SCMD4002Info {
    Int8 a;
};
BOOST_DESCRIBE_STRUCT(SCMD4002Info, (), (a))

struct SCMD4002 {
    Int8 a_time, b_turn;
    List<SCMD4002Info> c_ids;
};
BOOST_DESCRIBE_STRUCT(SCMD4002, (), (a_time, b_turn, c_ids))

struct SCMD4003 {
    Int8 a_id;
};
BOOST_DESCRIBE_STRUCT(SCMD4003, (), (a_id))

// The upgrade targets.
struct SCMD4004 {
    List<WelfareInfo> a;
};
BOOST_DESCRIBE_STRUCT(SCMD4004, (), (a))

struct SCMD4005 {
    Int16 id;
};
BOOST_DESCRIBE_STRUCT(SCMD4005, (), (id))

// The magic crystal, and its prize.
struct SCMD4006 {
    Int8 a_times;
    int b_num = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD4006, (), (a_times, b_num))

struct SCMD4007 {
    int num = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD4007, (), (num))

// The older form of the wishing pool.
struct SCMD4008 {
    Int8 times;
};
BOOST_DESCRIBE_STRUCT(SCMD4008, (), (times))

struct SCMD4009 {
    Int8 a_type, b_id;
    int c_value = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD4009, (), (a_type, b_id, c_value))

struct SCMD4010 {
    Int8 a; // above 0 while the newbie card can be redeemed
};
BOOST_DESCRIBE_STRUCT(SCMD4010, (), (a))

namespace GiftCodeType {

enum : int { newbie = 1, media };

} // namespace GiftCodeType

struct CCMD4011 {
    Int8 a_type;
    Text b_str;
};
BOOST_DESCRIBE_STRUCT(CCMD4011, (), (a_type, b_str))

struct SCMD4011Info {
    Int16 a_cfg;
    int b_num = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD4011Info, (), (a_cfg, b_num))

struct SCMD4011 {
    Int8 a_type;
    List<SCMD4011Info> b_awards;
};
BOOST_DESCRIBE_STRUCT(SCMD4011, (), (a_type, b_awards))

// The stamina gift.
struct SCMD4012 {
    Int8 a_is_time, b_is_take;
};
BOOST_DESCRIBE_STRUCT(SCMD4012, (), (a_is_time, b_is_take))

struct SCMD4013 {
    int a_value = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD4013, (), (a_value))

// A cell of the wishing pool; `QFCfg` explains it.
struct SCMD4014Info {
    Int8 a_id, b_type;
    Int16 c_cfg;
    int d_num = 0;
    Int8 f_blick;
};
BOOST_DESCRIBE_STRUCT(SCMD4014Info, (), (a_id, b_type, c_cfg, d_num, f_blick))

struct SCMD4014 {
    Int8 a_type;
    List<SCMD4014Info> b_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4014, (), (a_type, b_list))

struct SCMD4015 {
    Int8 a_type, b_refresh;
    Int8 c_run; // free draws
    Int16 d_refresh_cost, e_1_cost, f_10_cost;
};
BOOST_DESCRIBE_STRUCT(SCMD4015, (), (a_type, b_refresh, c_run, d_refresh_cost, e_1_cost, f_10_cost))

struct CCMD4016 {
    Int8 a_type, b_times;
};
BOOST_DESCRIBE_STRUCT(CCMD4016, (), (a_type, b_times))

// A cell that was hit, and how often.
struct SCMD4016Info {
    Int8 a_id, b_times;
};
BOOST_DESCRIBE_STRUCT(SCMD4016Info, (), (a_id, b_times))

struct SCMD4016 {
    Int8 a_type;
    List<SCMD4016Info> b_list;
    Int16 c_diamond, d_crystal;
    int e_gold = 0, f_exp = 0;
};
BOOST_DESCRIBE_STRUCT(SCMD4016, (), (a_type, b_list, c_diamond, d_crystal, e_gold, f_exp))

namespace ParcelKind {

enum : int { teamExperience = 1, heroExperience, diamonds, crystals, gold, energy, hero, item };

} // namespace ParcelKind

// A parcel in the welfare box.
struct SCMD4100Info {
    int a_id = 0;
    Int8 b_type;
    Int16 c_cfgId;
    int d_num = 0;
    Text e_from;
};
BOOST_DESCRIBE_STRUCT(SCMD4100Info, (), (a_id, b_type, c_cfgId, d_num, e_from))

struct SCMD4100 {
    List<SCMD4100Info> a;
};
BOOST_DESCRIBE_STRUCT(SCMD4100, (), (a))

struct SCMD4101 {
    int id = 0; // 0: all
};
BOOST_DESCRIBE_STRUCT(SCMD4101, (), (id))

// The item that comes with a recharge tier while an activity runs.
struct SCMD4105Info {
    Int8 a_id;
    Int16 b_hd_id, c_cfg, d_num;
};
BOOST_DESCRIBE_STRUCT(SCMD4105Info, (), (a_id, b_hd_id, c_cfg, d_num))

struct SCMD4105 {
    List<SCMD4105Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4105, (), (a_list))

struct SCMD4203 {
    Int8 is_first; // 1 until the role has recharged
};
BOOST_DESCRIBE_STRUCT(SCMD4203, (), (is_first))

struct CCMD4204 {
    int a_money = 0;
};
BOOST_DESCRIBE_STRUCT(CCMD4204, (), (a_money))

struct SCMD4204 {
    Text a_payCode = "";
    int b_money{};
};
BOOST_DESCRIBE_STRUCT(SCMD4204, (), (a_payCode, b_money))

// A recharge was credited.
struct SCMD4207 {
    Int32 a_diamond, b_money;
};
BOOST_DESCRIBE_STRUCT(SCMD4207, (), (a_diamond, b_money))
