// The records of a battle: the whole of an automatic one, or one turn of one that is fought by hand.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD2100 {
    Int8 a_type; // as `SCMD2100::i_type`
    int b_id{};
    Int16 c_turn;
};
BOOST_DESCRIBE_STRUCT(CCMD2100, (), (a_type, b_id, c_turn))

struct SCMD2100InitSkill {
    Int16 a_id;
};
BOOST_DESCRIBE_STRUCT(SCMD2100InitSkill, (), (a_id))

struct SCMD2100Init {
    Int16 a_timestamp;
    int b_battleId{};
    Int16 c_cfgId; // a hero template, or a monster row
    int d_hp{};
    int e_accountId{}; // 0 for a monster
    Int16 f_lev;
    int g_maxHp{};
    Int8 h_advanLv;
    List<SCMD2100InitSkill> i_skills;
};
BOOST_DESCRIBE_STRUCT(SCMD2100Init, (),
                      (a_timestamp, b_battleId, c_cfgId, d_hp, e_accountId, f_lev, g_maxHp, h_advanLv, i_skills))

struct SCMD2100Hit {
    // The bits of `c_status`.
    static constexpr int CRITICAL = 128, BLOCKED = 64, DODGED = 32, SHARED = 16, REFLECTED = 8, TAUNT = 4, WU_DAO = 2;

    int a_battleId{};
    int b_damageHp{}; // the true change, below 0 a loss
    Int8 c_status;
    int d_dmg{}; // the figure to show, unless it is 0
};
BOOST_DESCRIBE_STRUCT(SCMD2100Hit, (), (a_battleId, b_damageHp, c_status, d_dmg))

struct SCMD2100Buff {
    int a_owner{};
    Int16 b_buffId;
    Int16 c1_buffUniqueId;
    Int16 c_remainTime; // 0: the buff ends
};
BOOST_DESCRIBE_STRUCT(SCMD2100Buff, (), (a_owner, b_buffId, c1_buffUniqueId, c_remainTime))

struct SCMD2100Action {
    Int16 a_timestamp;
    int b_battleId{};
    Int16 c_skillId;
    int d_damageHp{}; // the actor's own change
    List<SCMD2100Hit> e_hits;
    List<SCMD2100Buff> f_buffs;
};
BOOST_DESCRIBE_STRUCT(SCMD2100Action, (), (a_timestamp, b_battleId, c_skillId, d_damageHp, e_hits, f_buffs))

struct SCMD2100BuffDamage {
    Int16 a_timestamp;
    int b_battleId{};
    Int16 c_buffId;
    int d_damageHp{};
    int e_maxHpChange{};
};
BOOST_DESCRIBE_STRUCT(SCMD2100BuffDamage, (), (a_timestamp, b_battleId, c_buffId, d_damageHp, e_maxHpChange))

struct SCMD2100Name {
    int a_accountId{};
    Text b_name;
    Int8 c_TeamId;
};
BOOST_DESCRIBE_STRUCT(SCMD2100Name, (), (a_accountId, b_name, c_TeamId))

// A notice, given out with the first action at or after its time.
struct SCMD2100ON {
    Int16 a_timestamp;
    Int8 b_type;
    int c_arg{};

    static constexpr int MATES_JOIN = 1, ANGER = 2; // the values of `b_type`

    // An anger notice holds two signed halves: the team, and the change in hundredths.
    static constexpr int angerArg(int team, int change) { return team << 16 | (change & 0xFFFF); }
    int team() const { return c_arg >> 16; }
    int angerChange() const { return static_cast<std::int16_t>(c_arg); }
};
BOOST_DESCRIBE_STRUCT(SCMD2100ON, (), (a_timestamp, b_type, c_arg))

struct SCMD2100Aura {
    int a_accountId{}; // of the side that it shows on
    int b_battleId{};  // it counts while this unit lives
    Int16 c_bufferId;
};
BOOST_DESCRIBE_STRUCT(SCMD2100Aura, (), (a_accountId, b_battleId, c_bufferId))

// The turns until each of a unit's first four slots is ready.
struct SCMD2100SkillCD {
    int a_id{};
    Int8 b_cd1;
    Int8 c_cd2;
    Int8 d_cd3;
    Int8 e_cd4;
};
BOOST_DESCRIBE_STRUCT(SCMD2100SkillCD, (), (a_id, b_cd1, c_cd2, d_cd3, e_cd4))

struct SCMD2100 {
    static constexpr int AUTO = 1, HAND = 2; // the values of `i_type`
    static constexpr int NO_NEXT_TURN = -1;

    int a_battleId{};
    List<SCMD2100Init> b_inits; // may be empty in a later turn
    List<SCMD2100Action> c_actions;
    List<SCMD2100BuffDamage> d_buffDamages;
    Int8 e_isWin;
    List<SCMD2100Name> f_names;
    List<SCMD2100ON> g_otherNotice;
    List<SCMD2100Aura> h_auras;
    Int8 i_type;
    Int16 j_turn;
    Int16 k_next_turn;
    List<SCMD2100SkillCD> l_skill_cd;
};
BOOST_DESCRIBE_STRUCT(SCMD2100, (),
                      (a_battleId, b_inits, c_actions, d_buffDamages, e_isWin, f_names, g_otherNotice, h_auras, i_type,
                       j_turn, k_next_turn, l_skill_cd))

struct CCMD2101Info {
    int a_role_id{}; // the hero's battle id
    int b_skill{};
};
BOOST_DESCRIBE_STRUCT(CCMD2101Info, (), (a_role_id, b_skill))

// The orders for the next turn of a hand battle.
struct CCMD2101 {
    int a_fight_id{};
    List<CCMD2101Info> b_list;
};
BOOST_DESCRIBE_STRUCT(CCMD2101, (), (a_fight_id, b_list))
