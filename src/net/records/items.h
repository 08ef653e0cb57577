// The records of the bag, of equipment and of rewards.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addItemRecords(CommandMap& map);

struct SCMDItemAttri {
    Int8 type;
    Int16 value;
    Int8 w_quality;
    Int16 x_max;
};
BOOST_DESCRIBE_STRUCT(SCMDItemAttri, (), (type, value, w_quality, x_max))

struct SCMDItemRune {
    Int8 a_quality;
    Int16 b_value;
};
BOOST_DESCRIBE_STRUCT(SCMDItemRune, (), (a_quality, b_value))

struct SCMDItemBase {
    int a_world_id{};
    Int16 b_cfg_id;
    int c_role_id{};
    Int8 d_is_bind;
    Int8 e_state;
    Int16 f_stack_num;
    Int16 g_strong;
    Int8 h_rank;
    List<SCMDItemAttri> i_attri;
    int j_exp{};
    List<SCMDItemRune> k_runes;
    Int8 l_runecombo;
    Int8 m_addrate;
};
BOOST_DESCRIBE_STRUCT(SCMDItemBase, (),
                      (a_world_id, b_cfg_id, c_role_id, d_is_bind, e_state, f_stack_num, g_strong, h_rank, i_attri,
                       j_exp, k_runes, l_runecombo, m_addrate))

struct SCMD1200 {
    List<SCMDItemBase> item_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1200, (), (item_list))

struct CCMD1203 {
    unsigned a_role_id{};
    unsigned b_item_id{};
    unsigned c_change_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD1203, (), (a_role_id, b_item_id, c_change_id))

struct SCMD1299Info {
    Int8 a_type;
    Int16 b_cfg;
    int c_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD1299Info, (), (a_type, b_cfg, c_num))

struct SCMD1299 {
    List<SCMD1299Info> list;
};
BOOST_DESCRIBE_STRUCT(SCMD1299, (), (list))
