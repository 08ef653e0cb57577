/*
 * Takes in the server's invitation records and spreads them. Record 107 goes into `InviteModel`
 * and is then announced to the pages, while gift contents are kept here by item number. The window
 * of the rebates opens on a notification, so the inviter's page need not know it.
 */
#include "welfare/invites/InviteController.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "items/bag/ItemController.h"
#include "net/CustomSocket.h"
#include "welfare/WelfareManager.h"
#include "welfare/invites/InviteModel.h"
#include "welfare/invites/LingQuView.h"
#include "welfare/invites/NewInviteView.h"
#include "welfare/invites/OtherInviteCell.h"

namespace {

void onInvites(const SCMD107& record) {
    // Must come before the notification, because the listeners read the model and not the event.
    InviteModel::getInstance().awardData = record;
    GameDispatcher::sendNotify(InviteMessage::inviteDataUpdate);
    WelfareManager::getInstance().refreshHDTips();
}

} // namespace

// The inviter's page keeps its last heading when no milestone is left, so the next role must get a new one.
InviteController::InviteController()
    : myPage(PopKey::INVITE_MY, {.life = PageLife::anew}), codePage(PopKey::INVITE_OTHER) {
    GameDispatcher::addNotify(InviteMessage::showLingQuWin, {this, [this] { rebates.open(); }});
    // Contents requested for other purposes come by the same event; the type tells them apart.
    GameDispatcher::addNotify(ItemEvent::GIFT_CONTENTS, {this, [this](const Event& event) {
                                                             if (const auto& contents = event.data.get<SCMD1298>();
                                                                 contents.b_type.value == ItemController::GIFT_INVITE)
                                                                 setInDic(contents);
                                                         }});
    _Socket.addCmdListener(107, {this, [](const SCMD107& record) { onInvites(record); }});
}

void InviteController::setInDic(const SCMD1298& contents) {
    libaoList[contents.c_cfg.value] = contents;
    // A page that is not on show needs no refresh: it reads the map when it is next activated.
    if (NewInviteView* page = myPage.get(); page && page->isActive())
        page->updateList();
}
