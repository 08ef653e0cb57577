// The records of the invitations.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// A rebate for an invited player's recharge.
struct SCMDAwardVo {
    Int32 a_userId;
    Text b_userName;
    Int32 c_diamondNum;
};
BOOST_DESCRIBE_STRUCT(SCMDAwardVo, (), (a_userId, b_userName, c_diamondNum))

// A state of 2 says that the award can be claimed.
struct SCMD107 {
    Text a_InviteCode;
    Int32 b_InvitedNum, c_inviteId;
    Int8 d_need_num;
    Int8 e_inviteAwardState, f_inviteAwardState, g_inviteAwardState, h_inviteAwardState;
    Int8 i_chongZhiAwardState, j_inviteCodeAwardState;
    List<SCMDAwardVo> k_awardList;
};
BOOST_DESCRIBE_STRUCT(SCMD107, (),
                      (a_InviteCode, b_InvitedNum, c_inviteId, d_need_num, e_inviteAwardState, f_inviteAwardState,
                       g_inviteAwardState, h_inviteAwardState, i_chongZhiAwardState, j_inviteCodeAwardState,
                       k_awardList))
