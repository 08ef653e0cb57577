// The records of the player's heroes.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addHeroRecords(CommandMap& map);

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
