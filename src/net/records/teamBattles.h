// The records of the team battles between servers. Requests without fields have none.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// Somebody has left a room.
struct SCMD5502 {
    int a_accountId{};
};
BOOST_DESCRIBE_STRUCT(SCMD5502, (), (a_accountId))

struct CCMD5503 {
    int a_roomId{};
};
BOOST_DESCRIBE_STRUCT(CCMD5503, (), (a_roomId))

struct SCMD5503MerInfo {
    Int16 a_merCfgId;
    Int16 b_merLv;
};
BOOST_DESCRIBE_STRUCT(SCMD5503MerInfo, (), (a_merCfgId, b_merLv))

struct SCMD5503Info {
    int a_playerId{};
    std::string b_playerName;
    Int16 c_playerIcon;
    int d_playerPower{};
    Int16 e_playerLv;
    int f_integration{}; // medal points
    List<SCMD5503MerInfo> g_merList;
};
BOOST_DESCRIBE_STRUCT(SCMD5503Info, (),
                      (a_playerId, b_playerName, c_playerIcon, d_playerPower, e_playerLv, f_integration, g_merList))

// The player's room.
struct SCMD5503 {
    int a_roomId{};
    List<SCMD5503Info> b_playerList; // the captain first
};
BOOST_DESCRIBE_STRUCT(SCMD5503, (), (a_roomId, b_playerList))

// The captain has removed somebody.
struct SCMD5504 {
    int a_playerId{};
};
BOOST_DESCRIBE_STRUCT(SCMD5504, (), (a_playerId))

struct CCMD5505 {
    Int8 a_type; // 1 to the world chat, 2 to the guild's
    std::string b_contentStr;
};
BOOST_DESCRIBE_STRUCT(CCMD5505, (), (a_type, b_contentStr))

struct SCMD5506Info {
    int a_roomId{};
    Int8 b_teamMateNum;
    int c_captainId{};
    std::string d_captainName;
    Int16 e_captainIcon;
    int f_captainPower{};
    Int16 g_captainLv;
};
BOOST_DESCRIBE_STRUCT(SCMD5506Info, (),
                      (a_roomId, b_teamMateNum, c_captainId, d_captainName, e_captainIcon, f_captainPower, g_captainLv))

struct SCMD5506 {
    List<SCMD5506Info> a_roomList;
};
BOOST_DESCRIBE_STRUCT(SCMD5506, (), (a_roomList))

// A match was made.
struct SCMD5507 {
    Int8 a_tag;
};
BOOST_DESCRIBE_STRUCT(SCMD5507, (), (a_tag))

// A room was dissolved.
struct SCMD5508 {
    int a_roomId{};
};
BOOST_DESCRIBE_STRUCT(SCMD5508, (), (a_roomId))

struct SCMD5509 {
    int a_roomId{};
    Int8 b_teammateNum;
};
BOOST_DESCRIBE_STRUCT(SCMD5509, (), (a_roomId, b_teammateNum))

// The teammate is ready.
struct SCMD5510 {
    int a_teamId{};
};
BOOST_DESCRIBE_STRUCT(SCMD5510, (), (a_teamId))

struct SCMD5511 {
    Int8 a_hasTimes; // fights done today
};
BOOST_DESCRIBE_STRUCT(SCMD5511, (), (a_hasTimes))

// Matching has ended without a match.
struct SCMD5512 {
    Int8 a_tag;
};
BOOST_DESCRIBE_STRUCT(SCMD5512, (), (a_tag))

// Matching has begun.
struct SCMD5513 {
    int a_roomId{};
};
BOOST_DESCRIBE_STRUCT(SCMD5513, (), (a_roomId))

// The medal points of captain and teammate.
struct SCMD5514 {
    int cpIntegration{};
    int tmIntegration{};
};
BOOST_DESCRIBE_STRUCT(SCMD5514, (), (cpIntegration, tmIntegration))

struct SCMD5515 {
    int a_roomId{};
    int b_cpPower{};
    int c_tmPower{};
};
BOOST_DESCRIBE_STRUCT(SCMD5515, (), (a_roomId, b_cpPower, c_tmPower))
