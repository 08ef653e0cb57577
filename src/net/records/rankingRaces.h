// The records of the ranking races.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

struct CCMD4601 {};
BOOST_DESCRIBE_STRUCT(CCMD4601, (), ())

struct SCMD4601 {
    Int16 a_prizedNum; // that can be claimed
};
BOOST_DESCRIBE_STRUCT(SCMD4601, (), (a_prizedNum))

struct CCMD4602 {
    Int16 a_id; // the row to claim
};
BOOST_DESCRIBE_STRUCT(CCMD4602, (), (a_id))

// How one row stands.
struct SCMD4602 {
    Int32 a_id;
    Int8 b_prizeState;
    Text c_playerName;
    Int32 d_itegration; // that player's score
};
BOOST_DESCRIBE_STRUCT(SCMD4602, (), (a_id, b_prizeState, c_playerName, d_itegration))

struct CCMD4600 {
    Int8 a_biaoQianId; // a tab's number
};
BOOST_DESCRIBE_STRUCT(CCMD4600, (), (a_biaoQianId))

struct SCMD4600 {
    Int8 a_biaoQianId;
    List<SCMD4602> b_list;
};
BOOST_DESCRIBE_STRUCT(SCMD4600, (), (a_biaoQianId, b_list))

struct CCMD4603 {};
BOOST_DESCRIBE_STRUCT(CCMD4603, (), ())

struct SCMD4603Info {
    Int32 a_id;
    Int8 b_biaoQianId;
    Int32 c_goodsId;
    Text d_tiaoJianStr, e_prizeStr; // the condition, and the prize in colour markup
    Int16 f_severId, g_activityId;
};
BOOST_DESCRIBE_STRUCT(SCMD4603Info, (),
                      (a_id, b_biaoQianId, c_goodsId, d_tiaoJianStr, e_prizeStr, f_severId, g_activityId))

// The rows of all tabs.
struct SCMD4603 {
    List<SCMD4603Info> a_chongbangArr;
};
BOOST_DESCRIBE_STRUCT(SCMD4603, (), (a_chongbangArr))
