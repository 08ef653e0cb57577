// The records of the guild: membership, feed, lending, construction and shop. Times are server seconds.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

namespace GuildPost {
constexpr int member = 3, officer = 4, leader = 5;
}

struct SCMD1100BHelpInfoNode {
    int a_mercId{};
    Int16 b_mercCfgId, c_lev;
    Int8 d_hasAccept;
};
BOOST_DESCRIBE_STRUCT(SCMD1100BHelpInfoNode, (), (a_mercId, b_mercCfgId, c_lev, d_hasAccept))

// What one mate has lent to the player.
struct SCMD1100BHelpInfo {
    int a_helperId{};
    std::string b_helperName;
    int c_time{}; // the loan's end
    List<SCMD1100BHelpInfoNode> d_mercList;
};
BOOST_DESCRIBE_STRUCT(SCMD1100BHelpInfo, (), (a_helperId, b_helperName, c_time, d_mercList))

struct SCMD1100HelpInfoNode {
    int a_mercId{};
    Int16 b_mercCfgId, c_lev;
};
BOOST_DESCRIBE_STRUCT(SCMD1100HelpInfoNode, (), (a_mercId, b_mercCfgId, c_lev))

// What the player has lent to one mate.
struct SCMD1100HelpInfo {
    int a_bHelperId{};
    std::string b_bHelperName;
    int c_time{}; // the loan's end
    List<SCMD1100HelpInfoNode> d_mercList;
};
BOOST_DESCRIBE_STRUCT(SCMD1100HelpInfo, (), (a_bHelperId, b_bHelperName, c_time, d_mercList))

// The player's membership and loans.
struct SCMD1100 {
    Int16 a_guildId; // 0 without a guild
    std::string b_guildName;
    Int8 c_position; // a `GuildPost`
    Int16 d_bHelpNum, e_helpNum;
    List<SCMD1100BHelpInfo> f_bHelpInfo;
    List<SCMD1100HelpInfo> g_helpInfo;
    int h_callTime{}; // from when he may call for help again
    Int32 i_myDevote;
    Int8 j_hasBuildGuild; // 1: he has donated today
};
BOOST_DESCRIBE_STRUCT(SCMD1100, (),
                      (a_guildId, b_guildName, c_position, d_bHelpNum, e_helpNum, f_bHelpInfo, g_helpInfo, h_callTime,
                       i_myDevote, j_hasBuildGuild))

// The details of the player's guild.
struct SCMD1110 {
    Int16 a_guildId;
    unsigned b_bangzhuId{}; // the leader
    std::string c_bangzhuName, d1_guildName, d_guildContent;
    Int8 e_icon;
    unsigned f_honour{}, g_tansuo{};
    Int16 h_rank;
    Int8 i_member, j_memberTotal;
    Int32 k_guildDevote, l_guildLv; // the construction total, and the level that it gives
    std::string m_guildNotic;
};
BOOST_DESCRIBE_STRUCT(SCMD1110, (),
                      (a_guildId, b_bangzhuId, c_bangzhuName, d1_guildName, d_guildContent, e_icon, f_honour, g_tansuo,
                       h_rank, i_member, j_memberTotal, k_guildDevote, l_guildLv, m_guildNotic))

struct CCMD1120 {
    std::string a_search;
};
BOOST_DESCRIBE_STRUCT(CCMD1120, (), (a_search))

struct SCMD1120Info {
    Int16 a_guildId;
    unsigned b_bangzhuId{};
    std::string c_bangzhuName, d0_guildName, d1_guildContent;
    Int8 e_guildIcon;
    unsigned f_guildHonor{}, g0_guildTotal{};
    Int16 g1_rank;
    Int8 h_member, i_memberTotal;
};
BOOST_DESCRIBE_STRUCT(SCMD1120Info, (),
                      (a_guildId, b_bangzhuId, c_bangzhuName, d0_guildName, d1_guildContent, e_guildIcon, f_guildHonor,
                       g0_guildTotal, g1_rank, h_member, i_memberTotal))

struct SCMD1120 {
    List<SCMD1120Info> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1120, (), (a_list))

// Applies to a guild.
struct CCMD1121 {
    Int16 a_guildId;
};
BOOST_DESCRIBE_STRUCT(CCMD1121, (), (a_guildId))

struct CCMD1122 {
    List<int> a_agreeList;
};
BOOST_DESCRIBE_STRUCT(CCMD1122, (), (a_agreeList))

struct CCMD1125 {
    List<int> a_rejectList;
};
BOOST_DESCRIBE_STRUCT(CCMD1125, (), (a_rejectList))

// Calls for help.
struct CCMD1123 {
    std::string a_content;
};
BOOST_DESCRIBE_STRUCT(CCMD1123, (), (a_content))

// A mate offers a hero.
struct SCMD1123 {
    Int32 a_account;
    std::string b_name;
    Int16 c_cfg, d_lv;
};
BOOST_DESCRIBE_STRUCT(SCMD1123, (), (a_account, b_name, c_cfg, d_lv))

// Lends heroes to a caller.
struct CCMD1124 {
    int a_accountId{};
    List<int> b_mercList;
};
BOOST_DESCRIBE_STRUCT(CCMD1124, (), (a_accountId, b_mercList))

// One record of the feed.
struct SCMD1131 {
    enum Type {
        MESSAGE,
        APPLICATION,
        HELP_CALL,
        DEPARTURE,
        MADE_OFFICER,
        MADE_MEMBER,
        TREASURE_INVITE,
        HERO_HALL_INVITE = 10,
        TEAM_INVITE,
    };
    enum ApplicationState { PENDING, ACCEPTED, REFUSED };

    int a_accountId{};
    std::string b0_name;
    Int8 b1_post, c_type;
    std::string d_content; // the words, or the name of whoever expelled or appointed the member
    Int32 e_param1;        // an invitation's room, an application's state or a call's points so far
    Int32 f_param2;        // the points that a call asks for
    unsigned g_time{};
    Int16 h_iconId, i_lev;
    Int8 j_playerType;
    Int16 k_faminlyId;
};
BOOST_DESCRIBE_STRUCT(SCMD1131, (),
                      (a_accountId, b0_name, b1_post, c_type, d_content, e_param1, f_param2, g_time, h_iconId, i_lev,
                       j_playerType, k_faminlyId))

struct SCMD1130 {
    List<SCMD1131> a_chatList; // newest first
};
BOOST_DESCRIBE_STRUCT(SCMD1130, (), (a_chatList))

// The progress of a call for help.
struct SCMD1132 {
    int a_accountId{};
    Int32 b_helpPoint, c_totalHelpPoint;
};
BOOST_DESCRIBE_STRUCT(SCMD1132, (), (a_accountId, b_helpPoint, c_totalHelpPoint))

// An application's new state.
struct SCMD1133 {
    int a_accountId{};
    Int32 b_param1;
};
BOOST_DESCRIBE_STRUCT(SCMD1133, (), (a_accountId, b_param1))

// Founds a guild.
struct CCMD1134 {
    static constexpr int GOLD = 1, DIAMONDS = 2;

    Int8 a_type;
    std::string b_name, c_content;
    Int8 d_icon;
};
BOOST_DESCRIBE_STRUCT(CCMD1134, (), (a_type, b_name, c_content, d_icon))

struct SCMD1134 {
    Int8 a_result;
};
BOOST_DESCRIBE_STRUCT(SCMD1134, (), (a_result))

struct CCMD1135 {
    int a_exit{}; // the member to expel; 0 to leave
};
BOOST_DESCRIBE_STRUCT(CCMD1135, (), (a_exit))

struct SCMD1135 {
    Int8 a_result; // 1: the player himself is out
};
BOOST_DESCRIBE_STRUCT(SCMD1135, (), (a_result))

// Donates.
struct CCMD1150 {
    Int8 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1150, (), (a_type))

struct SCMD1151Info {
    static constexpr int NORMAL = 1, SPECIAL = 2;

    Int8 a_type;
    Int32 b_goodsId, c_hasBuyNum;
    Int32 d_cd; // until when a special good is on offer
};
BOOST_DESCRIBE_STRUCT(SCMD1151Info, (), (a_type, b_goodsId, c_hasBuyNum, d_cd))

struct SCMD1151 {
    List<SCMD1151Info> a_goodsList;
};
BOOST_DESCRIBE_STRUCT(SCMD1151, (), (a_goodsList))

struct CCMD1152 {
    Int32 a_goodsId;
    Int8 b_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1152, (), (a_goodsId, b_type))

struct SCMD1152 {
    Int32 a_goodsId;
};
BOOST_DESCRIBE_STRUCT(SCMD1152, (), (a_goodsId))

// Appoints a member. These kinds are not the numbers of `GuildPost`.
struct CCMD1153 {
    static constexpr int OFFICER = 1, MEMBER = 2;

    Int32 a_accountId;
    Int8 b_type;
};
BOOST_DESCRIBE_STRUCT(CCMD1153, (), (a_accountId, b_type))

// Sets the notice.
struct CCMD1154 {
    std::string a_contenStr;
};
BOOST_DESCRIBE_STRUCT(CCMD1154, (), (a_contenStr))

struct SCMD1154 {
    Int8 a_type; // 1 done, 2 refused
};
BOOST_DESCRIBE_STRUCT(SCMD1154, (), (a_type))

struct CCMD1155 {
    Int16 a_showNoticNum;
};
BOOST_DESCRIBE_STRUCT(CCMD1155, (), (a_showNoticNum))

// One donation.
struct SCMD1155Info {
    std::string a_accountName;
    Int32 b_devoteTime, c_devote;
};
BOOST_DESCRIBE_STRUCT(SCMD1155Info, (), (a_accountName, b_devoteTime, c_devote))

struct SCMD1155 {
    List<SCMD1155Info> a_guildNoticList;
};
BOOST_DESCRIBE_STRUCT(SCMD1155, (), (a_guildNoticList))

// Answers a lender's whole offer.
struct CCMD1164 {
    static constexpr int REFUSE = 0, ACCEPT = 1;

    Int8 a_type;
    Int32 b_accountID;
};
BOOST_DESCRIBE_STRUCT(CCMD1164, (), (a_type, b_accountID))

struct SCMD1164 {
    Int8 a_type; // 1 accepted, 2 refused
};
BOOST_DESCRIBE_STRUCT(SCMD1164, (), (a_type))

struct CCMD1165 {
    std::string a_newGuildName;
};
BOOST_DESCRIBE_STRUCT(CCMD1165, (), (a_newGuildName))

struct SCMD1165 {
    Int8 a_type; // 1 done
};
BOOST_DESCRIBE_STRUCT(SCMD1165, (), (a_type))
