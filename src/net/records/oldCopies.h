// The records of an older copy protocol. Their commands are still assigned, and nothing listens to them.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/run.h"

// A record around a single id. SCMD207 lists bare Int16 values in f_MerceList instead, so code
// that walks the two lists has to treat their elements differently.
struct SCMD200Area {
    Int8 a_areaId;
};
BOOST_DESCRIBE_STRUCT(SCMD200Area, (), (a_areaId))

struct SCMD200 {
    List<SCMD200Area> a_areaList;
};
BOOST_DESCRIBE_STRUCT(SCMD200, (), (a_areaList))

struct SCMD201Copy {
    Int16 a_copyId;
    Int8 b_finishRate;
};
BOOST_DESCRIBE_STRUCT(SCMD201Copy, (), (a_copyId, b_finishRate))

struct SCMD201 {
    List<SCMD201Copy> a_copyList;
};
BOOST_DESCRIBE_STRUCT(SCMD201, (), (a_copyList))

struct SCMD203PlayMerc {
    int a_mercId{};
    int b_hp{};
};
BOOST_DESCRIBE_STRUCT(SCMD203PlayMerc, (), (a_mercId, b_hp))

struct SCMD203GainGoods {
    // The same pair of values as SCMD207_Good, but a separate type: a list of one cannot be
    // assigned to a list of the other.
    Int16 a_goodsId;
    Int16 b_goodsNum;
};
BOOST_DESCRIBE_STRUCT(SCMD203GainGoods, (), (a_goodsId, b_goodsNum))

struct SCMD203GainMerc {
    Int16 a_mercId;
};
BOOST_DESCRIBE_STRUCT(SCMD203GainMerc, (), (a_mercId))

struct SCMD203WalkNode {
    Int8 a_x;
    Int8 b_y;
    Int8 c_evnetId;
};
BOOST_DESCRIBE_STRUCT(SCMD203WalkNode, (), (a_x, b_y, c_evnetId))

struct SCMD203EventNode {
    Int8 a_eventId;
    Int8 b_eventType;
    Text c_evnetData;
};
BOOST_DESCRIBE_STRUCT(SCMD203EventNode, (), (a_eventId, b_eventType, c_evnetData))

struct SCMD203 {
    // The element type and explorationText, which reads this list below, come in through run.h.
    List<SCMD203ExplorationState> a_smallMapExplorationState;
    // A digit after the letter orders fields that share it: b0 and b1 stay between a and c, and
    // f0, f1 and f2 between e and g.
    List<SCMD203PlayMerc> b0_mercInit;
    Int8 b1_explorationResult;
    Int8 c_mercHp;
    Int8 d_monsterHp;
    // These three are plain unsigned integers and need their {} to start at 0. SCMD207 holds its
    // gold, wood and experience as Int32 instead, so mind the sign when moving values between the
    // two.
    std::uint32_t e_gold{};
    std::uint32_t f0_woods{};
    std::uint32_t f1_exp{};
    List<SCMD203GainGoods> f2_goods;
    List<SCMD203GainMerc> g_mercs;
    Int16 h_hide;
    Int8 i_finishRate;
    List<SCMD203WalkNode> j_walkNodes;
    List<SCMD203EventNode> k_events;

    // Builds the text anew from the list on each call and keeps no copy, so the result follows
    // later changes to the list. As a method it is not part of the description and never reaches
    // the wire.
    std::string searchState() const { return explorationText(a_smallMapExplorationState); }
};
BOOST_DESCRIBE_STRUCT(SCMD203, (),
                      (a_smallMapExplorationState, b0_mercInit, b1_explorationResult, c_mercHp, d_monsterHp, e_gold,
                       f0_woods, f1_exp, f2_goods, g_mercs, h_hide, i_finishRate, j_walkNodes, k_events))

struct SCMD204Hide {
    Int16 a_id;
    Int8 b_state;
    Text c_discover;
};
BOOST_DESCRIBE_STRUCT(SCMD204Hide, (), (a_id, b_state, c_discover))

struct SCMD204 {
    Int8 a_totalPage;
    Int8 b_currentPage;
    List<SCMD204Hide> c_hideList;
};
BOOST_DESCRIBE_STRUCT(SCMD204, (), (a_totalPage, b_currentPage, c_hideList))

struct SCMD206 {
    Int16 a_CopyId;
};
BOOST_DESCRIBE_STRUCT(SCMD206, (), (a_CopyId))

struct SCMD207_Good {
    Int16 a_GoodTypeId;
    Int16 b_GoodNum;
};
BOOST_DESCRIBE_STRUCT(SCMD207_Good, (), (a_GoodTypeId, b_GoodNum))

struct SCMD207 {
    Int16 a_CopyId;
    Int32 b_GoldCoin;
    Int32 c_Wood;
    Int32 d_Exp;
    List<SCMD207_Good> e_GoodList;
    // Bare ids without a wrapping record, unlike g_mercs of SCMD203, whose elements hold the id in
    // a_mercId.
    List<Int16> f_MerceList;
    Int16 g_HiddenCopyId;
    Int8 h_DiscoveryRate;
};
BOOST_DESCRIBE_STRUCT(SCMD207, (),
                      (a_CopyId, b_GoldCoin, c_Wood, d_Exp, e_GoodList, f_MerceList, g_HiddenCopyId, h_DiscoveryRate))
