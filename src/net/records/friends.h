// The records of the friends and their energy gifts.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMDFriendVo {
    Int32 a_roleId;
    Int16 b_sourceId; // the head picture
    std::string c_roleName;
    Int16 d_roleLevel;
    Int8 e_sex;
    Int32 f_jiaohuTimes;  // interactions
    Int32 g_queue;        // the honour that his row shows
    Int8 h_state;         // 1 a friend, 2 blocked
    Int8 i_zengSongState; // 1 once he has been given energy
    Int8 j_lingQuState;   // 1 while a gift of his waits
};
BOOST_DESCRIBE_STRUCT(SCMDFriendVo, (),
                      (a_roleId, b_sourceId, c_roleName, d_roleLevel, e_sex, f_jiaohuTimes, g_queue, h_state,
                       i_zengSongState, j_lingQuState))

struct SCMD1800 {
    List<SCMDFriendVo> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1800, (), (a_list))

struct SCMDFriendInfo {
    Int32 a_roleId, b_currExp, c_totalExp, d_coin, e_crystal, f_wood, g_diamond;
    Int32 h_miGongNum; // how far he has come
    Int16 i_yingLingNum;
    std::string j_gongHui; // his guild
    Int32 k_time;          // his last login
    std::string l_name;
    Int32 m_rank;
    std::string n_headmanName; // his captain
};
BOOST_DESCRIBE_STRUCT(SCMDFriendInfo, (),
                      (a_roleId, b_currExp, c_totalExp, d_coin, e_crystal, f_wood, g_diamond, h_miGongNum,
                       i_yingLingNum, j_gongHui, k_time, l_name, m_rank, n_headmanName))

// A player has been blocked.
struct SCMD1802 {
    Int32 a_roleId;
};
BOOST_DESCRIBE_STRUCT(SCMD1802, (), (a_roleId))

// A player has been deleted.
struct SCMD1803 {
    Int32 a_roleId;
};
BOOST_DESCRIBE_STRUCT(SCMD1803, (), (a_roleId))

struct SCMDSearchInfo {
    int a_roleId{};
    Int16 b_headId;
    std::string c_roleName;
    Int16 d_level;
    Int32 e_queue;
    Int8 f_sex, g_zengSong, h_lingQu;
};
BOOST_DESCRIBE_STRUCT(SCMDSearchInfo, (),
                      (a_roleId, b_headId, c_roleName, d_level, e_queue, f_sex, g_zengSong, h_lingQu))

struct SCMD1804 {
    List<SCMDSearchInfo> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1804, (), (a_list))

struct SCMD1806 {
    Int32 a_roleId;
    Int32 b_count; // of interactions
};
BOOST_DESCRIBE_STRUCT(SCMD1806, (), (a_roleId, b_count))

// Energy has been given.
struct SCMD1807 {
    Int32 a_friendId;
};
BOOST_DESCRIBE_STRUCT(SCMD1807, (), (a_friendId))

// A gift has been taken.
struct SCMD1808 {
    Int32 a_friendId;
};
BOOST_DESCRIBE_STRUCT(SCMD1808, (), (a_friendId))

struct SCMDFriendPowerStatusInfo {
    Int32 a_roleId;
    Int8 b_getStatus; // 1 while a gift of his waits
};
BOOST_DESCRIBE_STRUCT(SCMDFriendPowerStatusInfo, (), (a_roleId, b_getStatus))

struct SCMD1809 {
    List<SCMDFriendPowerStatusInfo> a_list;
};
BOOST_DESCRIBE_STRUCT(SCMD1809, (), (a_list))
