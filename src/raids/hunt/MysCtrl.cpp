/*
 * Connects the treasure hunt's pages with the server and decides which of them the player sees.
 * The actions send a request and return. New states arrive as message 5400, which onState stores
 * in MysMgr and announces. Whether MysMgr then reports a hunt in progress settles the choice
 * between entry page and boss room, both when the player opens the hunt and when a state arrives.
 */
#include "raids/hunt/MysCtrl.h"

#include "battle/run/MinorController.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/GuildEvent.h"
#include "core/notify/notifications.h"
#include "guild/GuildController.h"
#include "net/CustomSocket.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "raids/hunt/MysEnterView.h"
#include "raids/hunt/MysInstance.h"
#include "raids/hunt/MysInviteView.h"
#include "raids/hunt/MysMgr.h"
#include "raids/hunt/MysView.h"

MysCtrl::MysCtrl() : entry(PopKey::MYS_ENTER, {.answersTab = false}), room(PopKey::MYS) {
    // The entry page's event is tied to showEntry, which can turn it down while a hunt is on.
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::MYS_ENTER), {this, &MysCtrl::showEntry});
    GameDispatcher::addNotify(MysInstance::SHOW_INVITE_VIEW, {this, [this] { invitation->toggle(); }});
    GameDispatcher::addNotify(GuildEvent::SHOW_TREASURE_HUNT, {this, &MysCtrl::openCurrent});
    _Socket.addCmdListener(5400, {this, &MysCtrl::onState});
}

void MysCtrl::openCurrent() {
    MysMgr::getInstance().isInProgress() ? openMain() : openEnter();
}

// Does nothing unless the hunt is still wanted, a wish that useMap and join record with
// joined.ask().
void MysCtrl::openJoined() {
    if (joined.isWanted())
        openCurrent();
}

void MysCtrl::openEnter() {
    ShowContentEvent::send(ContentType::TYPE_MYS_ENTER, PopKey::MYS_ENTER);
}

void MysCtrl::openMain() {
    ShowContentEvent::send(ContentType::TYPE_MYS, PopKey::MYS);
}

void MysCtrl::useMap(int slot) {
    // The wish is recorded before the request goes out, so that it already stands when the answer
    // comes.
    joined.ask();
    send(5401, Int8(slot));
}

void MysCtrl::fight() {
    MinorController::getInstance().askForFight(5402, {}, {5400});
}

void MysCtrl::join(int accountId) {
    joined.ask();
    send(5403, accountId);
}

// Wraps the account ids in the records that the message carries. Without ids its member list stays
// empty.
void MysCtrl::invite(const std::string& words, const std::vector<int>& accountIds) {
    CCMD5404 request{words, {}};
    for (const int id : accountIds)
        request.b_member.push_back({id});
    send(5404, request);
}

void MysCtrl::disposeViewResource() {
    entry.dispose();
    room.dispose();
    invitation.dispose();
}

// So the way back from the room passes over the entry page.
void MysCtrl::showEntry() {
    if (!MysMgr::getInstance().isInProgress())
        entry.show();
}

void MysCtrl::onState(const SCMD5400& state) {
    // The state is stored first, because listeners and the test below read it from MysMgr.
    MysMgr::getInstance()._scmd = state;
    GameDispatcher::sendNotify(MysInstance::MYS_INFO_CHANGE);
    // A player who is on some other page is not pulled into the room when a hunt begins.
    if (MysMgr::getInstance().isInProgress() && MainContent::getInstance().type() == ContentType::TYPE_MYS_ENTER)
        openMain(); // also if the entry page is still on its way
}
