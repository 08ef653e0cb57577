// The records of the guild battle. Its requests have no body, but for one byte in 1140.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

namespace HallState { // the byte of 1140
constexpr int entered = 1, left = 2;
}

struct SCMD1142Info {
    Int16 a_id;
    std::string b_name;
    int c_point{};
    Int16 d_res; // the strength that it has left
};
BOOST_DESCRIBE_STRUCT(SCMD1142Info, (), (a_id, b_name, c_point, d_res))

// The ranking of the guilds.
struct SCMD1142 {
    Int16 a_my_guild_id;
    int b_my_rank{};
    List<SCMD1142Info> c_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1142, (), (a_my_guild_id, b_my_rank, c_list))

struct SCMD1143Info {
    int a_id{};
    std::string b_name;
    int c_point{};
    std::string d_guild_name;
    Int8 e_lives;
};
BOOST_DESCRIBE_STRUCT(SCMD1143Info, (), (a_id, b_name, c_point, d_guild_name, e_lives))

// The ranking of the players.
struct SCMD1143 {
    int a_my_rank{};
    List<SCMD1143Info> b_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1143, (), (a_my_rank, b_list))

struct SCMD1144 {
    Int8 a_times; // the player's lives
};
BOOST_DESCRIBE_STRUCT(SCMD1144, (), (a_times))

struct SCMD1145 {
    Int16 a_num; // of those who take part
};
BOOST_DESCRIBE_STRUCT(SCMD1145, (), (a_num))

// How one fight has ended.
struct SCMD1147 {
    static constexpr int WON = 1;

    std::string a_name, b_guild_name;
    Int8 c_state;
};
BOOST_DESCRIBE_STRUCT(SCMD1147, (), (a_name, b_guild_name, c_state))

struct SCMD1146 {
    List<SCMD1147> a_list; // newest first
};
BOOST_DESCRIBE_STRUCT(SCMD1146, (), (a_list))

// A scene to enter: of the guild battle, the hero hall or a team battle.
struct SCMD1148 {
    int a_scene{};
    std::string b_playerName;
};
BOOST_DESCRIBE_STRUCT(SCMD1148, (), (a_scene, b_playerName))
