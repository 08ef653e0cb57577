// The records of the hero hall. Requests without fields have none. Difficulties are 1 to 3.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD4900 {
    Int8 a_leftTime;  // single runs
    int b_cd{};       // the end of their cool-down
    Int8 c_zeroLevel; // picks the monster, and is meant unsigned
};
BOOST_DESCRIBE_STRUCT(SCMD4900, (), (a_leftTime, b_cd, c_zeroLevel))

struct SCMD4901GoodsInfo {
    int a_goodsId{};
    int b_goodsNum{};
};
BOOST_DESCRIBE_STRUCT(SCMD4901GoodsInfo, (), (a_goodsId, b_goodsNum))

struct SCMD4901MonsterInfo {
    int a_monsterId{};
};
BOOST_DESCRIBE_STRUCT(SCMD4901MonsterInfo, (), (a_monsterId))

struct SCMD4901Info {
    Int8 a_type; // the difficulty
    List<SCMD4901GoodsInfo> b_goodsArr;
    Int8 c_monsterTypeId; // the theme
    List<SCMD4901MonsterInfo> d_monsterArr;
};
BOOST_DESCRIBE_STRUCT(SCMD4901Info, (), (a_type, b_goodsArr, c_monsterTypeId, d_monsterArr))

struct SCMD4901 {
    List<SCMD4901Info> a_yingLingDianInfo;
};
BOOST_DESCRIBE_STRUCT(SCMD4901, (), (a_yingLingDianInfo))

struct CCMD4902 {
    Int8 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD4902, (), (a_type))

// A difficulty's new enemy.
struct SCMD4902 {
    Int8 a_type;
    Int8 b_monsterTypeId;
    List<SCMD4901MonsterInfo> c_monsterArr;
};
BOOST_DESCRIBE_STRUCT(SCMD4902, (), (a_type, b_monsterTypeId, c_monsterArr))

struct CCMD4903 {
    Int8 a_type;
};
BOOST_DESCRIBE_STRUCT(CCMD4903, (), (a_type))

struct CCMD4904 {
    Int8 a_diffType;
};
BOOST_DESCRIBE_STRUCT(CCMD4904, (), (a_diffType))

// The room's enemy.
struct SCMD4905 {
    Int8 a_monsterTypeId;
    List<SCMD4901MonsterInfo> b_monsterArr;
    List<SCMD4901GoodsInfo> c_goodsArr;
    int d_add{}; // the theme's bonus, per cent
};
BOOST_DESCRIBE_STRUCT(SCMD4905, (), (a_monsterTypeId, b_monsterArr, c_goodsArr, d_add))

// Somebody has left the room.
struct SCMD4906 {
    int a_playerId{};
};
BOOST_DESCRIBE_STRUCT(SCMD4906, (), (a_playerId))

struct CCMD4907 {
    int a_roomId{};
};
BOOST_DESCRIBE_STRUCT(CCMD4907, (), (a_roomId))

struct SCMD4907Info {
    int a_accountId{};
    std::string b_playerName;
    Int16 c_playerIcon;
    int d_power{};
    Int16 e_playerLv;
};
BOOST_DESCRIBE_STRUCT(SCMD4907Info, (), (a_accountId, b_playerName, c_playerIcon, d_power, e_playerLv))

// The player's room.
struct SCMD4907 {
    int a_roomId{};
    Int8 b_diffType;
    List<SCMD4907Info> c_playerArr; // the captain first
};
BOOST_DESCRIBE_STRUCT(SCMD4907, (), (a_roomId, b_diffType, c_playerArr))

// The captain has removed somebody.
struct SCMD4908 {
    int a_playerId{};
};
BOOST_DESCRIBE_STRUCT(SCMD4908, (), (a_playerId))

struct CCMD4909 {
    Int8 a_type; // 1 to the world chat, 2 to the guild's
    std::string b_contentStr;
};
BOOST_DESCRIBE_STRUCT(CCMD4909, (), (a_type, b_contentStr))

struct SCMD4910Info {
    int a_roomId{};
    Int8 b_diffType;
    Int8 c_mateNum;
    int d_captainId{};
    std::string e_captainName;
    Int16 f_captainIcon;
    int g_captainPower{};
    Int16 h_captainLv;
};
BOOST_DESCRIBE_STRUCT(SCMD4910Info, (),
                      (a_roomId, b_diffType, c_mateNum, d_captainId, e_captainName, f_captainIcon, g_captainPower,
                       h_captainLv))

struct SCMD4910 {
    List<SCMD4910Info> a_roomList;
};
BOOST_DESCRIBE_STRUCT(SCMD4910, (), (a_roomList))

// The member is ready.
struct SCMD4911 {
    Int8 a_status;
};
BOOST_DESCRIBE_STRUCT(SCMD4911, (), (a_status))

// A room is gone.
struct SCMD4913 {
    int a_roomId{};
};
BOOST_DESCRIBE_STRUCT(SCMD4913, (), (a_roomId))

struct SCMD4915 {
    int a_time{}; // team runs done today
    int b_hasBuildTimes{};
};
BOOST_DESCRIBE_STRUCT(SCMD4915, (), (a_time, b_hasBuildTimes))

struct SCMD4916 {
    int a_roomId{};
    Int8 b_roomateNum;
};
BOOST_DESCRIBE_STRUCT(SCMD4916, (), (a_roomId, b_roomateNum))

struct SCMD4917Info {
    Int8 a_type;
    List<SCMD4901GoodsInfo> b_goodsArr;
};
BOOST_DESCRIBE_STRUCT(SCMD4917Info, (), (a_type, b_goodsArr))

// The prizes of the team runs.
struct SCMD4917 {
    List<SCMD4917Info> a_goodsList;
};
BOOST_DESCRIBE_STRUCT(SCMD4917, (), (a_goodsList))
