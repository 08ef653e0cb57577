// The records of the mysterious treasure, whose guardian a player shares with his guild.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD5400Member {
    std::string a_name;
    Int16 b_pic;
    Int8 c_lv;   // unsigned
    Int8 d_rate; // his share of the damage, per cent
};
BOOST_DESCRIBE_STRUCT(SCMD5400Member, (), (a_name, b_pic, c_lv, d_rate))

struct SCMD5400 {
    int a_monster_id{};
    int b_monster_group_id{}; // 0 without a treasure
    int c_hp{}, d_max_hp{};
    std::string e_own_name; // the discoverer
    int f_end_time{}, g_cd_time{};
    Int8 h_max_member;
    List<SCMD5400Member> i_memeber;
};
BOOST_DESCRIBE_STRUCT(SCMD5400, (),
                      (a_monster_id, b_monster_group_id, c_hp, d_max_hp, e_own_name, f_end_time, g_cd_time,
                       h_max_member, i_memeber))

struct CCMD5404Member {
    int a_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD5404Member, (), (a_id))

struct CCMD5404 {
    std::string a_content;
    List<CCMD5404Member> b_member; // empty for the whole guild
};
BOOST_DESCRIBE_STRUCT(CCMD5404, (), (a_content, b_member))
