// The records of an older fight protocol. Their commands are still assigned, and nothing listens to them.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct SCMD300 {
    List<Int16> a_SceneList;
};
BOOST_DESCRIBE_STRUCT(SCMD300, (), (a_SceneList))

struct SCMD301_InSceneRecord {
    // Entries, moves and attacks arrive in three separate lists of SCMD301, and each of their
    // records opens with this stamp. It is the field by which events of different lists can be put
    // in order.
    Int16 a_TimeStamp;
    Int32 b_MerceId;
    Int8 c_MerceTypeId;
    Int32 d_Blood;
    Int32 e_Magic;
    Int16 f_PosX;
    Int16 g_PosY;
};
BOOST_DESCRIBE_STRUCT(SCMD301_InSceneRecord, (),
                      (a_TimeStamp, b_MerceId, c_MerceTypeId, d_Blood, e_Magic, f_PosX, g_PosY))

struct SCMD301_MoveRecord {
    // Carries no type, blood or magic: those are given only in SCMD301_InSceneRecord, under the
    // same b_MerceId.
    Int16 a_TimeStamp;
    Int32 b_MerceId;
    Int16 c_TargetX;
    Int16 d_TargetY;
};
BOOST_DESCRIBE_STRUCT(SCMD301_MoveRecord, (), (a_TimeStamp, b_MerceId, c_TargetX, d_TargetY))

struct SCMD301_AttackRecord_Enemy {
    Int32 a_UnitId;
    Int32 b_HPChg;
    Int16 c_MPChg;
};
BOOST_DESCRIBE_STRUCT(SCMD301_AttackRecord_Enemy, (), (a_UnitId, b_HPChg, c_MPChg))

struct SCMD301_AttackRecord_Buffer {
    List<int> a_TargetList;
    Int16 b_AssetsId;
    Int16 c_Duration;
};
BOOST_DESCRIBE_STRUCT(SCMD301_AttackRecord_Buffer, (), (a_TargetList, b_AssetsId, c_Duration))

struct SCMD301_AttackRecord {
    Int16 a_TimeStamp;
    Int32 b_MerceId;
    Int16 c_SkillTypeId;
    // The attack has changes of its own here, apart from those that each entry of f_EnemyList
    // holds for its unit.
    Int32 d_HPChg;
    Int16 e_MPChg;
    List<SCMD301_AttackRecord_Enemy> f_EnemyList;
    List<SCMD301_AttackRecord_Buffer> g_BufferList;
};
BOOST_DESCRIBE_STRUCT(SCMD301_AttackRecord, (),
                      (a_TimeStamp, b_MerceId, c_SkillTypeId, d_HPChg, e_MPChg, f_EnemyList, g_BufferList))

struct SCMD301 {
    // The digits put the scene ahead of the fight, and both ahead of b_InSceneRecords. The scene
    // id has the same type as the elements of SCMD300's list.
    Int16 a0_SceneId;
    Int16 a1_FightId;
    List<SCMD301_InSceneRecord> b_InSceneRecords;
    List<SCMD301_MoveRecord> c_MoveRecords;
    List<SCMD301_AttackRecord> d_AttackRecords;
};
BOOST_DESCRIBE_STRUCT(SCMD301, (), (a0_SceneId, a1_FightId, b_InSceneRecords, c_MoveRecords, d_AttackRecords))
