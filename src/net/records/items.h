// The records of the bag, of equipment and of rewards.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// Nested in both SCMDItemBase and SCMD1213, so a field added here changes the body of commands
// 1200 and 1213 alike.
struct SCMDItemAttri {
    Int8 type;
    Int16 value;
    // The letters w and x keep the last two fields behind the unlettered ones, since the names
    // sort as type, value, w_quality, x_max.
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
// A new field has to be added to this list as well as to the struct: Boost.Describe reports only
// the members named here.
BOOST_DESCRIBE_STRUCT(SCMDItemBase, (),
                      (a_world_id, b_cfg_id, c_role_id, d_is_bind, e_state, f_stack_num, g_strong, h_rank, i_attri,
                       j_exp, k_runes, l_runecombo, m_addrate))

struct CCMD1200 {};
// Even a record without fields is described, because reflection over a type that has no
// description does not compile.
BOOST_DESCRIBE_STRUCT(CCMD1200, (), ())

struct SCMD1200 {
    // This list also serves as the reply to 1230 and to the mystery shop's 1232, which are both
    // marked answeredBy(1200).
    List<SCMDItemBase> item_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1200, (), (item_list))

struct SCMD1201Info {
    int a_id{}; // the item's row
    Int16 b_atk, c_def;
    int d_hp{};
};
BOOST_DESCRIBE_STRUCT(SCMD1201Info, (), (a_id, b_atk, c_def, d_hp))

struct SCMD1201 {
    List<SCMD1201Info> item_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1201, (), (item_list))

struct SCMD1202 {
    List<int> item_list; // world ids
};
BOOST_DESCRIBE_STRUCT(SCMD1202, (), (item_list))

struct CCMD1203 {
    // The same two ids as CCMD1205 with a third behind them. An id that is left unset stays 0.
    unsigned a_role_id{};
    unsigned b_item_id{};
    unsigned c_change_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD1203, (), (a_role_id, b_item_id, c_change_id))

struct CCMD1204 {
    List<int> arr; // world ids
};
BOOST_DESCRIBE_STRUCT(CCMD1204, (), (arr))

struct CCMD1205 {
    unsigned a_role_id{};
    unsigned b_item_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD1205, (), (a_role_id, b_item_id))

struct SCMD1210Info {
    Int16 a_id;  // a market offer
    int b_num{}; // still for sale
    Int8 c_state;
};
BOOST_DESCRIBE_STRUCT(SCMD1210Info, (), (a_id, b_num, c_state))

struct SCMD1210 {
    List<SCMD1210Info> list;
};
BOOST_DESCRIBE_STRUCT(SCMD1210, (), (list))

struct CCMD1211 {
    // SCMD1243 carries a field of the same name beside its list of offers.
    Text a_MD5; // the version of the market list
    Int16 b_index;
    Int8 c_num;
};
BOOST_DESCRIBE_STRUCT(CCMD1211, (), (a_MD5, b_index, c_num))

struct SCMD1211 {
    int a_price{};
};
BOOST_DESCRIBE_STRUCT(SCMD1211, (), (a_price))

struct CCMD1212 {
    Int8 a_index;
};
BOOST_DESCRIBE_STRUCT(CCMD1212, (), (a_index))

struct CCMD1213 {
    Int8 a_type;
    unsigned b_account_id{};
    unsigned c_world_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD1213, (), (a_type, b_account_id, c_world_id))

struct SCMD1213 {
    // Not interchangeable with SCMDItemBase. The first four fields agree, but the fifth is the
    // stack number here and e_state there, so the two diverge from that point on.
    int a_world_id{};
    Int16 b_cfg_id;
    int c_role_id{};
    Int8 d_is_bind;
    Int16 e_stack_num;
    List<SCMDItemAttri> f_attri;
    Int8 g_type;
};
BOOST_DESCRIBE_STRUCT(SCMD1213, (), (a_world_id, b_cfg_id, c_role_id, d_is_bind, e_stack_num, f_attri, g_type))

struct CCMD1214 {
    unsigned a_world_id{};
    Int8 b_state;
};
BOOST_DESCRIBE_STRUCT(CCMD1214, (), (a_world_id, b_state))

struct CCMD1215 {
    Int16 a_id; // the product
    Int16 b_num;
};
BOOST_DESCRIBE_STRUCT(CCMD1215, (), (a_id, b_num))

struct SCMD1215 {
    Int8 is_success;
};
BOOST_DESCRIBE_STRUCT(SCMD1215, (), (is_success))

struct CCMD1216 {
    Int16 id; // a row of the compose table
};
BOOST_DESCRIBE_STRUCT(CCMD1216, (), (id))

struct SCMD1216 {
    // Wider than the Int8 of the same name in SCMD1215 because it holds an item id. Test it
    // against 0 and not against 1: a value of 501 is a success too.
    Int16 is_success; // the item made, or 0
};
BOOST_DESCRIBE_STRUCT(SCMD1216, (), (is_success))

struct CCMD1230 {
    Int8 a_type;
    Int16 b_id;
    // An Int8 here, while the count in SCMD1299Info is a full int.
    Int8 c_num;
};
BOOST_DESCRIBE_STRUCT(CCMD1230, (), (a_type, b_id, c_num))

struct SCMD1299Info {
    // Shared by the lists of SCMD1298 and SCMD1299, so both commands change with it.
    Int8 a_type;
    Int16 b_cfg;
    int c_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD1299Info, (), (a_type, b_cfg, c_num))

struct CCMD1298 {
    Int16 a_id;
    Int8 b_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1298, (), (a_id, b_type))

struct SCMD1298 {
    List<SCMD1299Info> a_list;
    Int8 b_type;
    Int16 c_cfg;
};
BOOST_DESCRIBE_STRUCT(SCMD1298, (), (a_list, b_type, c_cfg))

struct SCMD1299 {
    List<SCMD1299Info> list;
};
BOOST_DESCRIBE_STRUCT(SCMD1299, (), (list))
