// The records of the invitations.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

#include <array>

namespace InviteAward {

constexpr int rebate = 11, milestone = 12; // the inviter's
constexpr int recharge = 21, code = 22;    // the invited player's

} // namespace InviteAward

namespace InviteState {

constexpr int open = 1, claimable = 2, claimed = 3;

} // namespace InviteState

// A rebate for an invited player's recharge.
struct SCMDAwardVo {
    Int32 a_userId;
    Text b_userName;
    Int32 c_diamondNum;
};
BOOST_DESCRIBE_STRUCT(SCMDAwardVo, (), (a_userId, b_userName, c_diamondNum))

// Asked for without a body. Each state is an `InviteState`.
struct SCMD107 {
    static constexpr std::size_t milestoneCount = 4;

    std::array<int, milestoneCount> milestoneStates() const {
        return {e_inviteAwardState.value, f_inviteAwardState.value, g_inviteAwardState.value, h_inviteAwardState.value};
    }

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

struct CCMD108 {
    Text a_inviteCode;
};
BOOST_DESCRIBE_STRUCT(CCMD108, (), (a_inviteCode))

// Claims an `InviteAward`.
struct CCMD109 {
    Int8 a_awardType;
    Int32 b_userId;    // for a rebate the invited player, else the own id
    Int8 c_awardOrder; // a milestone's id
};
BOOST_DESCRIBE_STRUCT(CCMD109, (), (a_awardType, b_userId, c_awardOrder))
