// The records of the rob battles. Their requests are bare numbers, or have no body.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD1900Node {
    int a0_accountId{};
    Text a1_name;
    Int16 b_iconId;
    Int8 c_lev; // unsigned
    int d_jiangbeiNum{};
    int e_gold{}; // these three are what a win brings
    int f_exp{};
    int g_jiangbei{};
    Text h_gonghuiName;
};
BOOST_DESCRIBE_STRUCT(SCMD1900Node, (),
                      (a0_accountId, a1_name, b_iconId, c_lev, d_jiangbeiNum, e_gold, f_exp, g_jiangbei, h_gonghuiName))

struct SCMD1900 {
    Int8 a1_freeRobNum; // attempts left
    Int8 a2_totalRobNum;
    Int8 a3_currentRobNum; // counted against the total
    int b_shuijingNum{};   // the price of more
    List<SCMD1900Node> c_roberList;
    Int32 e_canBuyNum;
};
BOOST_DESCRIBE_STRUCT(SCMD1900, (),
                      (a1_freeRobNum, a2_totalRobNum, a3_currentRobNum, b_shuijingNum, c_roberList, e_canBuyNum))

struct SCMD1901 {
    Int8 a_lelfTimes;
    Int8 b_totalTimes;
};
BOOST_DESCRIBE_STRUCT(SCMD1901, (), (a_lelfTimes, b_totalTimes))

struct SCMD1902 {
    Int16 a_sceneId;
    int b_reportId{};
};
BOOST_DESCRIBE_STRUCT(SCMD1902, (), (a_sceneId, b_reportId))

struct SCMD1903 {
    Int8 a_result; // 1: a win
    int b_gold{};
    int c_exp{};
    int d_jiangbei{};
    int e_winNum{};   // in a row
    Int8 f_awardType; // the bonus: a `RobAward`
    int g_awardNum{}; // its amount, or an item's id
};
BOOST_DESCRIBE_STRUCT(SCMD1903, (), (a_result, b_gold, c_exp, d_jiangbei, e_winNum, f_awardType, g_awardNum))

struct SCMD1904Node {
    static constexpr int ATTACK = 1, DEFENCE = 2;

    int a_reportId{};
    Int8 b_type;
    Text c_name;
    Int16 d_icon;
    Int8 e_lev; // unsigned
    int f_jiangbei{};
    Int8 g_result;      // 0: I lost
    int h_myJiangbei{}; // my gain or loss
    Int8 i_isNew;
    Text j_gonghuiName;
};
BOOST_DESCRIBE_STRUCT(SCMD1904Node, (),
                      (a_reportId, b_type, c_name, d_icon, e_lev, f_jiangbei, g_result, h_myJiangbei, i_isNew,
                       j_gonghuiName))

struct SCMD1904 {
    List<SCMD1904Node> a_reportList;
};
BOOST_DESCRIBE_STRUCT(SCMD1904, (), (a_reportList))

struct SCMD1906NodeGoods {
    int a_goodsId{};
    Int16 b_num;
};
BOOST_DESCRIBE_STRUCT(SCMD1906NodeGoods, (), (a_goodsId, b_num))

struct SCMD1906NodeMerc {
    Int16 a_mercCfgId;
    Int16 b_num;
};
BOOST_DESCRIBE_STRUCT(SCMD1906NodeMerc, (), (a_mercCfgId, b_num))

// The week's standing with its reward, and the next rank that has a better one.
struct SCMD1906 {
    int a_rank{};
    int b_jiangbei{};
    int c_shuijing{};
    List<SCMD1906NodeGoods> d_goodsList;
    List<SCMD1906NodeMerc> e_mercList;
    int f_nextRank{};
    int g_nextShuijing{};
    List<SCMD1906NodeGoods> h_goodsList;
    List<SCMD1906NodeMerc> i_mercList;
};
BOOST_DESCRIBE_STRUCT(SCMD1906, (),
                      (a_rank, b_jiangbei, c_shuijing, d_goodsList, e_mercList, f_nextRank, g_nextShuijing, h_goodsList,
                       i_mercList))
