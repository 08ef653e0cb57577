// The records of every ranking: pages of the standing ones, and those that timed activities keep.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "net/records/heroes.h"

struct CCMD1301 {
    Int16 a_guildId;
    Int16 b_page; // from 0; the requests 1302 to 1305 are this number alone
};
BOOST_DESCRIBE_STRUCT(CCMD1301, (), (a_guildId, b_page))

// A member of one guild.
struct SCMD1301Node {
    Int16 a_rank;
    int b_accountId{};
    Int8 c_lev, d_post;
    std::string e_name;
    Int16 f_bHelpNum, g_helpNuM; // help received, and given
    int h_honour{};
    int i_explorationRate{}; // in hundredths of a percent
    int j_last_login{};
    int k_devote{};                 // his contribution
    int l_mys_open{}, m_mys_join{}; // treasure hunts
};
BOOST_DESCRIBE_STRUCT(SCMD1301Node, (),
                      (a_rank, b_accountId, c_lev, d_post, e_name, f_bHelpNum, g_helpNuM, h_honour, i_explorationRate,
                       j_last_login, k_devote, l_mys_open, m_mys_join))

struct SCMD1301 {
    Int16 a_currentPage, b_totalPage;
    int c_myRank{};
    List<SCMD1301Node> d_rankList;
};
BOOST_DESCRIBE_STRUCT(SCMD1301, (), (a_currentPage, b_totalPage, c_myRank, d_rankList))

// A player, by honour.
struct SCMD1302Node {
    Int16 a_rank;
    int b_accountId{};
    Int8 c_lev;
    std::string e_name;
    Int16 f_bHelpNum, g_helpNuM;
    int h_honour{}, i_explorationRate{};
};
BOOST_DESCRIBE_STRUCT(SCMD1302Node, (),
                      (a_rank, b_accountId, c_lev, e_name, f_bHelpNum, g_helpNuM, h_honour, i_explorationRate))

struct SCMD1302 {
    Int16 a_currentPage, b_totalPage;
    int c_myRank{};
    List<SCMD1302Node> d_rankList;
};
BOOST_DESCRIBE_STRUCT(SCMD1302, (), (a_currentPage, b_totalPage, c_myRank, d_rankList))

// A guild.
struct SCMD1303Node {
    Int16 a_rank, b_guildId;
    std::string c_guildName;
    Int8 d_guildMemberNum, d_totalguildMemberNum;
    int e_explorationRate{}, f_totalHonour{};
    Int8 g_guildIcon;
};
BOOST_DESCRIBE_STRUCT(SCMD1303Node, (),
                      (a_rank, b_guildId, c_guildName, d_guildMemberNum, d_totalguildMemberNum, e_explorationRate,
                       f_totalHonour, g_guildIcon))

struct SCMD1303 {
    Int16 a_currentPage, b_totalPage;
    int c_myRank{};
    List<SCMD1303Node> d_rankList;
};
BOOST_DESCRIBE_STRUCT(SCMD1303, (), (a_currentPage, b_totalPage, c_myRank, d_rankList))

// A hero, and its owner.
struct SCMD1304Node {
    Int16 a_rank;
    int b_accountId{};
    std::string c_name;
    Int16 d_lv; // the owner's
    Int16 e_cfg, f_role_lv;
    int g_att{}, h_def{}, i_hp{}, j_point{};
    Int16 k_lead_skill, l_aoyi_skill, m_str, n_int, o_aig;
    Int8 p_advan_lv;
    List<SCMD1501Skill> q_skill;
    List<SCMD1501SkillLevel> r_skills_level;
};
BOOST_DESCRIBE_STRUCT(SCMD1304Node, (),
                      (a_rank, b_accountId, c_name, d_lv, e_cfg, f_role_lv, g_att, h_def, i_hp, j_point, k_lead_skill,
                       l_aoyi_skill, m_str, n_int, o_aig, p_advan_lv, q_skill, r_skills_level))

struct SCMD1304 {
    Int16 a_currentPage, b_totalPage;
    int c_myRank{};
    List<SCMD1304Node> d_rankList;
};
BOOST_DESCRIBE_STRUCT(SCMD1304, (), (a_currentPage, b_totalPage, c_myRank, d_rankList))

// A player, by fight point.
struct SCMD1305Node {
    Int16 a_rank;
    int b_accountId{};
    std::string c_name, d_guild_name;
    Int16 e_lv, f_pic;
    int g_point{};
};
BOOST_DESCRIBE_STRUCT(SCMD1305Node, (), (a_rank, b_accountId, c_name, d_guild_name, e_lv, f_pic, g_point))

struct SCMD1305 {
    Int16 a_currentPage, b_totalPage;
    int c_myRank{};
    List<SCMD1305Node> d_rankList;
};
BOOST_DESCRIBE_STRUCT(SCMD1305, (), (a_currentPage, b_totalPage, c_myRank, d_rankList))

struct CCMD1306 {
    Int16 a_type; // of the ranking
};
BOOST_DESCRIBE_STRUCT(CCMD1306, (), (a_type))

struct SCMD1306Node {
    Int16 a_rank; // from 1
    Int32 b_userId;
    std::string c_userName, d_guildName;
    Int16 e_userLv, f_headPicID, g_ServerId;
    Int32 h_specialVal; // the score
};
BOOST_DESCRIBE_STRUCT(SCMD1306Node, (),
                      (a_rank, b_userId, c_userName, d_guildName, e_userLv, f_headPicID, g_ServerId, h_specialVal))

struct SCMD1306 {
    // The diamond rankings take these types, and the summon races all others.
    static constexpr int diamondTypes[] = {11, 12, 13, 14, 15, 21, 23, 24, 25, 26};

    bool hasGetReward() const { return b_hasGetReward.value == 1; }

    Int16 a_type;
    Int8 b_hasGetReward;
    List<SCMD1306Node> c_rankList; // best first, and then the player's own row if he has one
};
BOOST_DESCRIBE_STRUCT(SCMD1306, (), (a_type, b_hasGetReward, c_rankList))

// Claims a ranking's prize.
struct CCMD1310 {
    Int16 a_rankType;
};
BOOST_DESCRIBE_STRUCT(CCMD1310, (), (a_rankType))

struct CCMD1311 {
    Int16 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1311, (), (a_type))

// A ranking across servers.
struct SCMD1311 {
    static constexpr int medalType = 31; // of the team battles; the diamond rankings take all others

    bool hasGetReward() const { return b_hasGetReward.value == 1; }

    Int16 a_type;
    Int8 b_hasGetReward;
    List<SCMD1306Node> c_rankList;
};
BOOST_DESCRIBE_STRUCT(SCMD1311, (), (a_type, b_hasGetReward, c_rankList))
