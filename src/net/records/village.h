// The records of the village: its expeditions, buildings and tools. Times are the server's, in seconds.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/items.h"

struct SCMD5000Role {
    Int16 a_id; // a hero template
};
BOOST_DESCRIBE_STRUCT(SCMD5000Role, (), (a_id))

struct SCMD5000Info {
    static constexpr int PREVIEW = -1; // as a start time: the dungeon is still closed

    Int16 a_id; // the dungeon
    int b_start_time{};
    int c_end_time{}; // 0 without a crew; in a preview, the town hall level that opens the dungeon
    int d_process{};  // percent, of a paused run
    List<SCMD5000Role> e_roles{};
    int f_award_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD5000Info, (), (a_id, b_start_time, c_end_time, d_process, e_roles, f_award_num))

struct SCMD5000 {
    List<SCMD5000Info> a_dun_list;
};
BOOST_DESCRIBE_STRUCT(SCMD5000, (), (a_dun_list))

struct CCMD5001 {
    Int16 a_dun;
    Int16 b_id; // a hero template
};
BOOST_DESCRIBE_STRUCT(CCMD5001, (), (a_dun, b_id))
using CCMD5002 = CCMD5001;

struct SCMD5004 {
    Int16 a_num; // the most heroes in all dungeons together
};
BOOST_DESCRIBE_STRUCT(SCMD5004, (), (a_num))

using SCMD5006Award = SCMD1299Info;

struct SCMD5006Info {
    Int16 a_id; // the dungeon
    Int16 b_turns;
    List<SCMD5006Award> c_awards;
};
BOOST_DESCRIBE_STRUCT(SCMD5006Info, (), (a_id, b_turns, c_awards))

struct SCMD5006 {
    List<SCMD5006Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD5006, (), (a_list))

struct SCMD5020Info {
    int a_id{};
    Int16 b_cfg;
    Int8 c_pos;
    Int8 d_state; // 0 until its first construction is over
    Int8 e_new;
    int f_start_time{};
    int g_finish_time{}; // 0 without a timer
};
BOOST_DESCRIBE_STRUCT(SCMD5020Info, (), (a_id, b_cfg, c_pos, d_state, e_new, f_start_time, g_finish_time))

struct SCMD5020 {
    List<SCMD5020Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD5020, (), (a_list))

struct SCMD5021Info {
    int a_id{};
};
BOOST_DESCRIBE_STRUCT(SCMD5021Info, (), (a_id))

struct SCMD5021 {
    List<SCMD5021Info> a_list; // the buildings that are gone
};
BOOST_DESCRIBE_STRUCT(SCMD5021, (), (a_list))

struct CCMD5022 {
    Int8 a_pos;
    Int16 b_id; // the kind's row of level 1
};
BOOST_DESCRIBE_STRUCT(CCMD5022, (), (a_pos, b_id))

struct CCMD5026 {
    int a_id{};
    Int8 b_pos;
};
BOOST_DESCRIBE_STRUCT(CCMD5026, (), (a_id, b_pos))

struct SCMD5027 {
    Int16 a_limit;   // building teams
    Int16 b_next_lv; // the VIP level that brings more; 0 for none
    Int16 c_next_limit;
};
BOOST_DESCRIBE_STRUCT(SCMD5027, (), (a_limit, b_next_lv, c_next_limit))

struct SCMD5028 {
    Int16 a_build_wood_des_rate; // all in percent
    Int16 b_mine_time_des_rate;
    Int16 c_mine_wood_add_rate;
};
BOOST_DESCRIBE_STRUCT(SCMD5028, (), (a_build_wood_des_rate, b_mine_time_des_rate, c_mine_wood_add_rate))

struct CCMD5029Info {
    int a_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD5029Info, (), (a_id))

struct CCMD5029 {
    List<CCMD5029Info> a_list; // the buildings that the player has looked at
};
BOOST_DESCRIBE_STRUCT(CCMD5029, (), (a_list))

struct SCMD5030 {
    int a_add_time{}; // the end of the wood boost
    Int16 b_add_rate;
    int c_auto_time{}; // the end of the automatic collection
};
BOOST_DESCRIBE_STRUCT(SCMD5030, (), (a_add_time, b_add_rate, c_auto_time))

struct CCMD5031 {
    int a_id{};
    Int8 b_auto; // 1: buy one if the bag has none
};
BOOST_DESCRIBE_STRUCT(CCMD5031, (), (a_id, b_auto))
