// The records of the arena. Its requests for the lists, and the one that clears the cool-down, have no body.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD5103NodeServerItem {
    Int16 a_serverID;
};
BOOST_DESCRIBE_STRUCT(SCMD5103NodeServerItem, (), (a_serverID))

struct SCMD5100 {
    Int32 a_rank;       // 0: not on the ladder
    Int16 b_rankServer; // of my server group
    Int32 c_rewardTime;
    Int32 d_cd;                  // when the cool-down ends
    Int16 e_has_support_nums;    // given
    Int32 f_been_supported_nums; // received
    Int32 g_start_time;
    List<SCMD5103NodeServerItem> h_serverList; // my server group
};
BOOST_DESCRIBE_STRUCT(SCMD5100, (),
                      (a_rank, b_rankServer, c_rewardTime, d_cd, e_has_support_nums, f_been_supported_nums,
                       g_start_time, h_serverList))

struct SCMD5101Node {
    Int32 a_rank;
    Int32 b_playerID;
    Text c_playerName;
    Int16 d_ylCfgID;
    Int32 e_battle_point;
    Int16 f_level;
    Int16 g_serverID;
};
BOOST_DESCRIBE_STRUCT(SCMD5101Node, (),
                      (a_rank, b_playerID, c_playerName, d_ylCfgID, e_battle_point, f_level, g_serverID))

// The players that I may challenge.
struct SCMD5101 {
    List<SCMD5101Node> a_infoList;
};
BOOST_DESCRIBE_STRUCT(SCMD5101, (), (a_infoList))

struct SCMD5102Node {
    Int32 a_rank;
    Int32 b_playerID;
    Text c_playerName;
    Int16 d_ylCfgID;
    Int32 e_battlePoint;
    Int16 f_level;
    Int16 g_serverID;
    Int32 h_been_supported_nums;
};
BOOST_DESCRIBE_STRUCT(SCMD5102Node, (),
                      (a_rank, b_playerID, c_playerName, d_ylCfgID, e_battlePoint, f_level, g_serverID,
                       h_been_supported_nums))

// The whole ladder.
struct SCMD5102 {
    List<SCMD5102Node> a_infoList;
};
BOOST_DESCRIBE_STRUCT(SCMD5102, (), (a_infoList))

struct SCMD5103NodeRankItem {
    Int32 a_rank;
};
BOOST_DESCRIBE_STRUCT(SCMD5103NodeRankItem, (), (a_rank))

struct SCMD5103Node {
    Int32 a_rank;
    List<SCMD5103NodeServerItem> b_serverList;
    List<SCMD5103NodeRankItem> c_rankList; // its players' places on the ladder
};
BOOST_DESCRIBE_STRUCT(SCMD5103Node, (), (a_rank, b_serverList, c_rankList))

// The ranking of the server groups.
struct SCMD5103 {
    List<SCMD5103Node> a_infoList;
};
BOOST_DESCRIBE_STRUCT(SCMD5103, (), (a_infoList))

struct SCMD5104Node {
    Int32 a_challengerID;
    Text b_challengerName;
    Int16 c_challengerServerID;
    Int32 d_challengeID; // the one who was challenged
    Text e_challengeName;
    Int16 f_challengeServerID;
    Int8 g_isSucc; // 1: the challenger won
    Int32 h_challengeTime;
};
BOOST_DESCRIBE_STRUCT(SCMD5104Node, (),
                      (a_challengerID, b_challengerName, c_challengerServerID, d_challengeID, e_challengeName,
                       f_challengeServerID, g_isSucc, h_challengeTime))

struct SCMD5104 {
    static constexpr int ADDED = 1; // any other type: the whole list

    Int8 a_type;
    List<SCMD5104Node> b_infoList;
};
BOOST_DESCRIBE_STRUCT(SCMD5104, (), (a_type, b_infoList))

struct CCMD5105 {
    Int32 a_rank;
    Int8 b_isUseDiamond;
};
BOOST_DESCRIBE_STRUCT(CCMD5105, (), (a_rank, b_isUseDiamond))

struct SCMD5105 {
    Int16 a_sceneId;
};
BOOST_DESCRIBE_STRUCT(SCMD5105, (), (a_sceneId))

struct CCMD5106 {
    Int32 a_playerID;
    Int16 b_serverID;
};
BOOST_DESCRIBE_STRUCT(CCMD5106, (), (a_playerID, b_serverID))

struct SCMD5106Node {
    Int16 a_itemID;
    Int32 b_nums;
};
BOOST_DESCRIBE_STRUCT(SCMD5106Node, (), (a_itemID, b_nums))

// My support of another player, or another player's of me.
struct SCMD5106 {
    Int32 a_playerID; // who was supported
    Int16 b_serverID;
    Int32 c_been_support_nums;
    Int16 d_has_support_nums;
    List<SCMD5106Node> e_infoList; // what I receive
};
BOOST_DESCRIBE_STRUCT(SCMD5106, (), (a_playerID, b_serverID, c_been_support_nums, d_has_support_nums, e_infoList))

struct SCMD5107 {
    Int8 a_type; // one of `ArenaManager`'s update types
    Int32 b_value;
};
BOOST_DESCRIBE_STRUCT(SCMD5107, (), (a_type, b_value))
