/*
 * Joins the server's codex messages to TuJianProxy and opens the combo page on its UI event. Lists
 * and single entries go into the proxy, which tells the views itself; the base info of heroes
 * isn't stored but sent straight on as a notification.
 */
#include "summon/codex/TuJianControl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/TuJianMessage.h"
#include "summon/codex/TuJianProxy.h"
#include "summon/codex/Tujian2Ctrl.h"
#include "summon/codex/collections/TuJian.h"

TuJianControl::TuJianControl() : page(PopKey::ACHIEVEMENT_TUJIAN, {.answersTab = false}) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::ACHIEVEMENT_TUJIAN), {this, &TuJianControl::openPage});
    _Socket.addCmdListener(TuJianCmd::getTuJianListCmd, {this, &TuJianControl::onTuJianListHandle});
    _Socket.addCmdListener(TuJianCmd::updateTuJianItem, {this, &TuJianControl::onTuJianUpdateHandle});
    _Socket.addCmdListener(TuJianCmd::getBaseInfoCmd, {this, &TuJianControl::onGetBaseInfo});
}

// Seeing the page counts as having seen the new entries, so the badge goes off on each opening.
void TuJianControl::openPage() {
    page.show();
    TuJianProxy::getInstance().clearNewYingLingNum();
}

void TuJianControl::onTuJianListHandle(const SCMD3000& entries) {
    // The total is set before addList, because addList sends notifications and their listeners may
    // read the total at once.
    TuJianProxy::getInstance().totalCount = entries.a_count.value;
    TuJianProxy::getInstance().addList(entries.b_list);
}

void TuJianControl::onTuJianUpdateHandle(const SCMD3001& entry) {
    TuJianProxy::getInstance().updateItem(entry);
}

void TuJianControl::onGetBaseInfo(const SCMD1504& heroes) {
    GameDispatcher::sendNotify(TuJianMessage::INFO_WATCH, heroes);
}
