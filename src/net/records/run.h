// The records of a stage run: its scene, its script and its result. Commands 2002 and 2004 send a bare `Int16`.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/battle.h"

struct CCMD20000 {
    Int16 cpoyId;
    Int8 teamId;
};
BOOST_DESCRIBE_STRUCT(CCMD20000, (), (cpoyId, teamId))

struct SCMD20000Init {
    int a_Id{}; // the battle id
    Int16 b_cfgId;
    int c_hp{};
    Int16 d_lev;
    int e_maxHp{};
    Int8 f_advanLv;
    List<SCMD2100InitSkill> g_skills;
};
BOOST_DESCRIBE_STRUCT(SCMD20000Init, (), (a_Id, b_cfgId, c_hp, d_lev, e_maxHp, f_advanLv, g_skills))

// Cells count from 1.
struct SCMD20000MonMove {
    Int16 a_id;
    Int8 b_x;
    Int8 c_y;
};
BOOST_DESCRIBE_STRUCT(SCMD20000MonMove, (), (a_id, b_x, c_y))

struct SCMD20000Move {
    Int8 a_x;
    Int8 b_y;
};
BOOST_DESCRIBE_STRUCT(SCMD20000Move, (), (a_x, b_y))

struct SCMD20000Step {
    Int16 a_stepNum; // from 1
    List<SCMD20000MonMove> b_monMove;
    List<SCMD20000Move> c_playerMove;
    Int8 d_explor; // the exploration rate after the step
};
BOOST_DESCRIBE_STRUCT(SCMD20000Step, (), (a_stepNum, b_monMove, c_playerMove, d_explor))

struct SCMD20000Gain {
    Int8 a_type; // see `StepGain`
    Int16 b_value;
};
BOOST_DESCRIBE_STRUCT(SCMD20000Gain, (), (a_type, b_value))

struct SCMD20000Goods {
    Int16 a_goodsCfgId;
    Int8 b_num;
};
BOOST_DESCRIBE_STRUCT(SCMD20000Goods, (), (a_goodsCfgId, b_num))

struct SCMD20000EventBlood {
    int a_mercId{};
    int b_blood{};
};
BOOST_DESCRIBE_STRUCT(SCMD20000EventBlood, (), (a_mercId, b_blood))

struct SCMD20000Event {
    Int16 a_stepNum;
    Int8 b_type; // see `StepEventInfo`
    std::uint32_t c_key{};
    List<SCMD20000Gain> d_gain;
    List<SCMD20000Goods> e_goods;
    Int8 f_useStep;                     // action points
    List<SCMD20000EventBlood> g_bloods; // the heroes' hit points afterwards
};
BOOST_DESCRIBE_STRUCT(SCMD20000Event, (), (a_stepNum, b_type, c_key, d_gain, e_goods, f_useStep, g_bloods))

// The script, command 2000.
struct SCMD20000 {
    List<SCMD20000Init> a_attenders; // empty in a continuation
    List<SCMD20000Step> b_steps;
    List<SCMD20000Event> c_events;
    List<SCMD20000Init> d_exAttends; // the support mates
};
BOOST_DESCRIBE_STRUCT(SCMD20000, (), (a_attenders, b_steps, c_events, d_exAttends))

struct SCMD203ExplorationState {
    Int8 a_state; // eight cells, the first in the highest bit
};
BOOST_DESCRIBE_STRUCT(SCMD203ExplorationState, (), (a_state))

std::string explorationText(const List<SCMD203ExplorationState>& states); // a "0" or "1" for each cell

struct SCMD2002BoxNode {
    Int16 a_boxId;
};
BOOST_DESCRIBE_STRUCT(SCMD2002BoxNode, (), (a_boxId))

struct SCMD2002 {
    Int16 a_copyId;
    List<SCMD203ExplorationState> b_smallMapExplorationState;
    List<SCMD2002BoxNode> c_boxList; // opened already
    Int16 d_actionPower;
    Int16 e_maxAnger;
    Int16 f_startAnger; // in hundredths
};
BOOST_DESCRIBE_STRUCT(SCMD2002, (),
                      (a_copyId, b_smallMapExplorationState, c_boxList, d_actionPower, e_maxAnger, f_startAnger))

struct CCMD2003 {
    Int16 a_copyId;
};
BOOST_DESCRIBE_STRUCT(CCMD2003, (), (a_copyId))

struct SCMD2003YLLevUp {
    Int16 a_mercCfgId;
    Int16 b_levPre;
    Int16 c_levNext;
};
BOOST_DESCRIBE_STRUCT(SCMD2003YLLevUp, (), (a_mercCfgId, b_levPre, c_levNext))

struct IdAndCount {
    int id = 0, num = 0;

    bool operator==(const IdAndCount&) const = default;
};

struct SCMD2003AwardGet {
    Int16 a_cfgId;
    int b_num{};

    IdAndCount getObject() const { return {a_cfgId.value, b_num}; }
};
BOOST_DESCRIBE_STRUCT(SCMD2003AwardGet, (), (a_cfgId, b_num))

// The result of a run or a sweep.
struct SCMD2003 {
    static constexpr int SWEEP = 2, HERO_HALL = 9; // values of `a_fightType`

    Int8 a_fightType; // numbered apart from the copy types
    Int8 b_isWin;
    Int8 c_explore; // the second rate, unsigned
    Int8 d_isGet;
    std::uint32_t e_gold{};
    std::uint32_t f_diamond{};
    std::uint32_t g_crystal{};
    std::uint32_t h1_exp{};
    Int16 h2_levAfterAward;
    std::uint32_t h3_expAfterAward{};
    std::uint32_t h4_expTotalAfterAward{};
    Int16 i_deepCopyId;
    List<SCMD2003YLLevUp> j_levUpYl;
    List<SCMD2003AwardGet> j_yl;
    List<SCMD2003AwardGet> k_goods;
    Int8 l_sexplore; // the copy's rate, unsigned
    int m_bossId{};  // a discovered boss, or 0
    Int16 n_awardCopyId;
    Int8 o_power_cost;
    int p_role_exp{};
};
BOOST_DESCRIBE_STRUCT(SCMD2003, (),
                      (a_fightType, b_isWin, c_explore, d_isGet, e_gold, f_diamond, g_crystal, h1_exp, h2_levAfterAward,
                       h3_expAfterAward, h4_expTotalAfterAward, i_deepCopyId, j_levUpYl, j_yl, k_goods, l_sexplore,
                       m_bossId, n_awardCopyId, o_power_cost, p_role_exp))

// A sweep.
struct CCMD2009 {
    Int16 a_sceneId;
    Int8 b_groupId;
    Int8 c_times;
};
BOOST_DESCRIBE_STRUCT(CCMD2009, (), (a_sceneId, b_groupId, c_times))

// A boss that a run has discovered.
struct SCMD2201 {
    int a_bossId{};
    int b_monsterGroupId{};
    int c_time{};  // its end, in server seconds
    int d_power{}; // hit points left
    int e_totalPower{};
    Int8 f_bosstype;
};
BOOST_DESCRIBE_STRUCT(SCMD2201, (), (a_bossId, b_monsterGroupId, c_time, d_power, e_totalPower, f_bosstype))
