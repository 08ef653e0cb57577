// The records of the treasure cave.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/run.h"

struct SCMD5200Buff {
    Int16 a_id; // an event
};
BOOST_DESCRIBE_STRUCT(SCMD5200Buff, (), (a_id))

struct SCMD5200 {
    Int16 a_lv; // the floor
    List<SCMD20000Init> b_role;
    List<SCMD5200Buff> c_buffs; // gear, tools and buffs
    Int16 d_anger, e_mon_num;
    Int8 f_max_lv; // unsigned
    Int16 g_max_mon_num;
    Int8 h_refresh_times, i_lives;
};
BOOST_DESCRIBE_STRUCT(SCMD5200, (),
                      (a_lv, b_role, c_buffs, d_anger, e_mon_num, f_max_lv, g_max_mon_num, h_refresh_times, i_lives))

struct SCMD5201Event {
    Int16 a_id;
    int b_arg1{}; // above 0: the monster wears a player's head
    Int16 c_arg2; // that head, or else the monster
    Int16 d_arg3; // its bar, per cent; 0 for none
};
BOOST_DESCRIBE_STRUCT(SCMD5201Event, (), (a_id, b_arg1, c_arg2, d_arg3))

struct SCMD5201Info {
    bool isOpen() const { return b_state.value > 0; }

    Int16 a_id;
    Int8 b_state;
    List<SCMD5201Event> c_events; // also of a closed cell
    Int16 d_lv;
};
BOOST_DESCRIBE_STRUCT(SCMD5201Info, (), (a_id, b_state, c_events, d_lv))

struct SCMD5201 {
    List<SCMD5201Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD5201, (), (a_list))

struct CCMD5202 {
    Int16 a_id, b_lv; // the cell and its floor
};
BOOST_DESCRIBE_STRUCT(CCMD5202, (), (a_id, b_lv))

struct SCMD5206 {
    static constexpr int GOOD = 0, BAD = 1, FLOATING = 3;

    Int8 a_type;
    std::string b_des;
};
BOOST_DESCRIBE_STRUCT(SCMD5206, (), (a_type, b_des))

struct SCMD5207 {
    Int16 a_cost; // diamonds for a heart; 0: one is held; below 0: no more are sold
};
BOOST_DESCRIBE_STRUCT(SCMD5207, (), (a_cost))
