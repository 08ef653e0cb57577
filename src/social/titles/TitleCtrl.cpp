/*
 * Passes replies 4800 and 4803 straight to TitleMgr, which keeps them and notifies the window;
 * both requests go out with no field set.
 */
#include "social/titles/TitleCtrl.h"

#include "core/display/PopKey.h"
#include "net/CustomSocket.h"
#include "social/titles/TitleMgr.h"
#include "social/titles/TitleView.h"

TitleCtrl::TitleCtrl() : window(PopKey::TITLE_KEY) {
    _Socket.addCmdListener(4800, {&TitleMgr::getInstance(), &TitleMgr::setOwnTitles});
    _Socket.addCmdListener(4803, {&TitleMgr::getInstance(), &TitleMgr::setHolders});
}

void TitleCtrl::toGetUserTitle() {
    send(4800, CCMD4800{});
}

void TitleCtrl::toGetTitleRank() {
    send(4803, CCMD4803{});
}
