/*
 * Opens the invite pages as a veteran or through loginAndOpen, with the steps of RacesWalk on top
 * of Screen.
 */
#include "screens/Screen.h"

#include "net/records/invites.h"
#include "support/RacesWalk.h"

using InvitesScreen = RacesWalk<Screen>;

TEST_F(InvitesScreen, inviter) {
    veteranOpens(PopKey::INVITE_MY);
    tap("item_3");
}

TEST_F(InvitesScreen, inviterOfNobody) {
    loginAndOpen(PopKey::INVITE_MY);
}

TEST_F(InvitesScreen, inviteCode) {
    loginAndOpen(PopKey::INVITE_OTHER);
}

TEST_F(InvitesScreen, inviteRebates) {
    veteranOpens(PopKey::INVITE_MY);
    tapAndWait("_N_btn_receive");
}

TEST_F(InvitesScreen, inviteRebatesNone) {
    veteranOpens(PopKey::INVITE_MY);
    tapAndWait("_N_btn_receive");
    // Only the code is given and the other fields keep their defaults, which leaves no rebates to
    // show.
    push(107, SCMD107{.a_InviteCode = "CV1"});
}
