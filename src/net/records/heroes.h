// The records of the player's heroes.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD1500 {};
BOOST_DESCRIBE_STRUCT(CCMD1500, (), ())

struct SCMD1500Info {
    unsigned a_mercId{};
    Int16 b_mercCfgId;
    Int16 c_lv;
    Int8 d_chuzhan;
    Int16 e_pos;
    int f_exp{};
    Int8 g_tupo;
    Int8 h_lock;
    Int8 i_advan_lv;
};
BOOST_DESCRIBE_STRUCT(SCMD1500Info, (),
                      (a_mercId, b_mercCfgId, c_lv, d_chuzhan, e_pos, f_exp, g_tupo, h_lock, i_advan_lv))

struct SCMD1500 {
    List<SCMD1500Info> a_mercList;
};
BOOST_DESCRIBE_STRUCT(SCMD1500, (), (a_mercList))

struct SCMD1501Skill {
    Int16 a_skillId;
};
BOOST_DESCRIBE_STRUCT(SCMD1501Skill, (), (a_skillId))

struct SCMD1501SkillLevel {
    Int16 a_skillId;
    Int16 b_level;
};
BOOST_DESCRIBE_STRUCT(SCMD1501SkillLevel, (), (a_skillId, b_level))

struct SCMD1501Stone {
    Int16 a_stoneId;
};
BOOST_DESCRIBE_STRUCT(SCMD1501Stone, (), (a_stoneId))

struct SCMD1501Advan {
    Int8 a_value;
};
BOOST_DESCRIBE_STRUCT(SCMD1501Advan, (), (a_value))

struct SCMD1501Info {
    unsigned a_mercId{};
    Int16 b_mercCfgId;
    int d_hp{};
    int e_maxHp{};
    int h_att{};
    int i_def{};
    Int16 j_str;
    Int16 k_int;
    Int16 l_aig;
    List<SCMD1501Skill> o_skill;
    List<SCMD1501SkillLevel> p_skills_level;
    List<SCMD1501Stone> q_stone;
    Int16 r_lead_skill;
    Int16 s_aoyi_skill;
    Int16 t_talent;
    Int16 u_total_talent;
    Int16 v_use_talent_item_num;
    List<SCMD1501Advan> w_advan_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1501Info, (),
                      (a_mercId, b_mercCfgId, d_hp, e_maxHp, h_att, i_def, j_str, k_int, l_aig, o_skill, p_skills_level,
                       q_stone, r_lead_skill, s_aoyi_skill, t_talent, u_total_talent, v_use_talent_item_num,
                       w_advan_list))

struct SCMD1501 {
    List<SCMD1501Info> a_mercList;
};
BOOST_DESCRIBE_STRUCT(SCMD1501, (), (a_mercList))

struct SCMD1502Merc {
    unsigned a_mercId{};
};
BOOST_DESCRIBE_STRUCT(SCMD1502Merc, (), (a_mercId))

struct SCMD1502 {
    List<SCMD1502Merc> a_mercList; // heroes that are gone
};
BOOST_DESCRIBE_STRUCT(SCMD1502, (), (a_mercList))

struct CCMD1518 {
    int a{};
};
BOOST_DESCRIBE_STRUCT(CCMD1518, (), (a))

struct SCMD1518 {
    Int16 a; // heroes not yet looked at
};
BOOST_DESCRIBE_STRUCT(SCMD1518, (), (a))

struct CCMD1522 {
    int a{};
};
BOOST_DESCRIBE_STRUCT(CCMD1522, (), (a))

struct SCMD1522 {
    int point{};
};
BOOST_DESCRIBE_STRUCT(SCMD1522, (), (point))

// Level-up.
struct CCMD1511 {
    unsigned a_mercId{};
    List<int> b_mercArr; // the food
};
BOOST_DESCRIBE_STRUCT(CCMD1511, (), (a_mercId, b_mercArr))

struct SCMD1511 {
    int a_result{}; // above 0: the experience still missing for the next level
};
BOOST_DESCRIBE_STRUCT(SCMD1511, (), (a_result))

// A summon.
struct CCMD1514 {
    Int8 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1514, (), (a_type))

struct SCMD1514Info {
    Int8 a_type;   // 1 is a hero, anything else an item
    Int16 b_cfgId; // its template
    int c_num{};
    Int8 d_flag; // not 0 for a bonus
};
BOOST_DESCRIBE_STRUCT(SCMD1514Info, (), (a_type, b_cfgId, c_num, d_flag))

struct SCMD1514 {
    List<SCMD1514Info> a_mercList;
};
BOOST_DESCRIBE_STRUCT(SCMD1514, (), (a_mercList))

struct CCMD1515 {
    unsigned a_mercId{};
    Int8 b_state; // 0 out of the line-up, 1 battle team, 2 mate
};
BOOST_DESCRIBE_STRUCT(CCMD1515, (), (a_mercId, b_state))

// Breakthrough.
struct CCMD1517 {
    unsigned a_mercId{};
    List<int> b_mercArr; // the materials
};
BOOST_DESCRIBE_STRUCT(CCMD1517, (), (a_mercId, b_mercArr))

struct SCMD1517 {
    Int8 a_result; // 1 is success
};
BOOST_DESCRIBE_STRUCT(SCMD1517, (), (a_result))

// The player has seen the new heroes.
struct CCMD1519 {
    int a{};
};
BOOST_DESCRIBE_STRUCT(CCMD1519, (), (a))

// A hero has gained a level. No answer to the request of the same number.
struct SCMD1519 {
    Int16 a_old_cfg;
    Int16 b_new_cfg;
    Int16 c_old_lv;
    Int16 d_new_lv;
    int e_old_att{};
    int f_new_att{};
    int g_old_def{};
    int h_new_def{};
    int i_old_hp{};
    int j_new_hp{};
    List<int> k_skills; // those that have opened
};
BOOST_DESCRIBE_STRUCT(SCMD1519, (),
                      (a_old_cfg, b_new_cfg, c_old_lv, d_new_lv, e_old_att, f_new_att, g_old_def, h_new_def, i_old_hp,
                       j_new_hp, k_skills))

// Star-up.
struct CCMD1520 {
    int id{};
};
BOOST_DESCRIBE_STRUCT(CCMD1520, (), (id))

struct SCMD1520 {
    int is_success{};
};
BOOST_DESCRIBE_STRUCT(SCMD1520, (), (is_success))

struct CCMD1521 {
    unsigned a_mercId{};
    Int8 b_state; // 1 makes it captain, 0 takes it out
};
BOOST_DESCRIBE_STRUCT(CCMD1521, (), (a_mercId, b_state))

// Decomposition.
struct CCMD1523 {
    List<int> a_mercList;
};
BOOST_DESCRIBE_STRUCT(CCMD1523, (), (a_mercList))

struct SCMD1523Info {
    Int16 a_id; // an item
    int b_num{};
};
BOOST_DESCRIBE_STRUCT(SCMD1523Info, (), (a_id, b_num))

struct SCMD1523 {
    List<SCMD1523Info> a_arr;
};
BOOST_DESCRIBE_STRUCT(SCMD1523, (), (a_arr))

struct SCMD1526Info {
    Int16 a_Id;            // a kind of free summon
    Int32 b_RemainSeconds; // no duration: the server time at which it is due again
};
BOOST_DESCRIBE_STRUCT(SCMD1526Info, (), (a_Id, b_RemainSeconds))

struct SCMD1526 {
    List<SCMD1526Info> a_List;
};
BOOST_DESCRIBE_STRUCT(SCMD1526, (), (a_List))

// Two heroes of the line-up change places.
struct CCMD1535 {
    int a_id{};
    int b_id{};
};
BOOST_DESCRIBE_STRUCT(CCMD1535, (), (a_id, b_id))

// Another player's line-up. The request is his bare account id.
struct SCMD1540 {
    List<SCMD1500Info> a_mercList;
    List<SCMD1501Info> b_exList;
    int c_point{};
    Int16 d_cost;
    Int16 e_tot_cost;
    Text f_name;
};
BOOST_DESCRIBE_STRUCT(SCMD1540, (), (a_mercList, b_exList, c_point, d_cost, e_tot_cost, f_name))

struct CCMD1548 {
    unsigned a_mercId{};
    Int8 b_isLock;
};
BOOST_DESCRIBE_STRUCT(CCMD1548, (), (a_mercId, b_isLock))
