// The records of the world boss, the guild boss and the discovered bosses. Most of their requests are bare numbers.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD2401 {
    int a_bossId{};
    int b_mongId{}; // its monster group
    int c_curBlood{}, d_totalBlood{};
};
BOOST_DESCRIBE_STRUCT(SCMD2401, (), (a_bossId, b_mongId, c_curBlood, d_totalBlood))

struct SCMD2402 {
    int a_copyId{};
};
BOOST_DESCRIBE_STRUCT(SCMD2402, (), (a_copyId))

struct SCMD2403 {
    int a_gongxun{}; // merit
    int b_gold{};
};
BOOST_DESCRIBE_STRUCT(SCMD2403, (), (a_gongxun, b_gold))

struct SCMD2404Get {
    int a_id{}, b_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD2404Get, (), (a_id, b_num))

struct SCMD2404 {
    int a_gongxun{}, b_rank{};
    List<SCMD2404Get> c_rankGets, d_killGets;
};
BOOST_DESCRIBE_STRUCT(SCMD2404, (), (a_gongxun, b_rank, c_rankGets, d_killGets))

struct SCMD2405Rank {
    int a_accountId{};
    std::string b_name;
    Int16 c_headId, d_lev;
    int e_gongxun{};
};
BOOST_DESCRIBE_STRUCT(SCMD2405Rank, (), (a_accountId, b_name, c_headId, d_lev, e_gongxun))

struct SCMD2405 {
    List<SCMD2405Rank> a_ranks; // the best first
};
BOOST_DESCRIBE_STRUCT(SCMD2405, (), (a_ranks))

struct SCMD2406 {
    std::uint32_t a_cdtime{}; // the cool-down's end, in server seconds
};
BOOST_DESCRIBE_STRUCT(SCMD2406, (), (a_cdtime))

struct SCMD1156 {
    Int32 a_bossId; // a monster
    Int32 b_curBlood, c_totalBlood;
};
BOOST_DESCRIBE_STRUCT(SCMD1156, (), (a_bossId, b_curBlood, c_totalBlood))

struct SCMD1157 {
    Int32 a_copyId;
};
BOOST_DESCRIBE_STRUCT(SCMD1157, (), (a_copyId))

struct SCMD1158 {
    Int32 a_gongxun;
};
BOOST_DESCRIBE_STRUCT(SCMD1158, (), (a_gongxun))

using SCMD1159Get = SCMD2404Get;
struct SCMD1159 {
    int a_gongxun{}, b_rank{};
    List<SCMD1159Get> c_rankGets, d_killGets;
};
BOOST_DESCRIBE_STRUCT(SCMD1159, (), (a_gongxun, b_rank, c_rankGets, d_killGets))

using SCMD1160Rank = SCMD2405Rank;
struct SCMD1160 {
    List<SCMD1160Rank> a_ranks;
};
BOOST_DESCRIBE_STRUCT(SCMD1160, (), (a_ranks))

struct SCMD1161 {
    std::uint32_t a_cdtime{};
};
BOOST_DESCRIBE_STRUCT(SCMD1161, (), (a_cdtime))

struct CCMD1163 {
    static constexpr int ASK = 1, SET = 2;

    Int8 a_type;
    Int8 b_index; // the time slot's activity; 0 when asking
};
BOOST_DESCRIBE_STRUCT(CCMD1163, (), (a_type, b_index))

struct SCMD1163 {
    Int8 a_type, b_index, c_hasFight;
};
BOOST_DESCRIBE_STRUCT(SCMD1163, (), (a_type, b_index, c_hasFight))

struct SCMD2202 {
    int a_time{}; // the cool-down's end
    int b_cdCostDiamond{};
};
BOOST_DESCRIBE_STRUCT(SCMD2202, (), (a_time, b_cdCostDiamond))

struct SCMD2204 {
    Int16 a_sceneId;
};
BOOST_DESCRIBE_STRUCT(SCMD2204, (), (a_sceneId))

struct SCMD2205 {
    List<int> a_ylList;
    int b_gold{}, c_exp{};
};
BOOST_DESCRIBE_STRUCT(SCMD2205, (), (a_ylList, b_gold, c_exp))

struct SCMD2206 {
    Int16 a_bossNum;
};
BOOST_DESCRIBE_STRUCT(SCMD2206, (), (a_bossNum))

struct SCMD2207Node {
    static constexpr int SPECIAL = 2; // a boss type

    int a_bossId{}, b_mgId{};
    int c_power{}, d_totalPower{}; // hit points
    int e_time{};                  // its end
    Int16 f_round;
    std::string g_discoverName;
    Int16 h_icon;
    std::string i_ksName; // its killer; empty while it lives
    Int8 j_bosstype;
};
BOOST_DESCRIBE_STRUCT(SCMD2207Node, (),
                      (a_bossId, b_mgId, c_power, d_totalPower, e_time, f_round, g_discoverName, h_icon, i_ksName,
                       j_bosstype))

struct SCMD2207 {
    List<SCMD2207Node> a_recordList;
};
BOOST_DESCRIBE_STRUCT(SCMD2207, (), (a_recordList))
