/*
 * Joins the boss tower's model to the server and to its screens. Replies 5300 and 5301 go into
 * `SignTowerManager`, whose change notifications redraw the page. Three further notifications
 * toggle the small windows, so a list cell or the page can open one without knowing this class.
 * Requests leave through `toSignTowerList` and `toFight`.
 */
#include "races/tower/SignTowerController.h"

#include "battle/run/MinorController.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "net/CustomSocket.h"
#include "races/tower/SignTowerManager.h"
#include "races/tower/SignTowerView.h"
#include "races/tower/towerWindows.h"
#include "treasures/cards/FairyChangeView.h"

using namespace SignTowerEventDefine;

namespace {

SignTowerManager& tower() {
    return SignTowerManager::getInstance();
}

} // namespace

SignTowerController::SignTowerController()
    : page(PopKey::COPY_SIGN_TOWER, {.answersTab = false}), shop(PopKey::RUNE_STAR) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::COPY_SIGN_TOWER), {this, &SignTowerController::openPage});
    GameDispatcher::addNotify(SHOW_DROP_GOODS, {this, [this] { drops->toggle(); }});
    GameDispatcher::addNotify(SHOW_STAR_STATUS, {this, [this] { stars->toggle(); }});
    GameDispatcher::addNotify(SHOW_TIPS_VIEW, {this, [this] { rules->toggle(); }});
    _Socket.addCmdListener(5300, {this, &SignTowerController::onFloors});
    _Socket.addCmdListener(
        5301, {this, [](const SCMD5301& entries) { tower().hasEnterTimes.tell(entries.a_todayHasPassTimes.value); }});
}

void SignTowerController::toSignTowerList() {
    send(5300, CCMD5300{});
}

void SignTowerController::toFight(int floorId) {
    MinorController::getInstance().askForFight(5302, CCMD5302{floorId});
}

// The gate is checked at each opening, so a tower that opens during the session needs no new
// registration here.
void SignTowerController::openPage() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(SignTowerManager::GATE))
        page.show();
}

// 5300 has two uses. As the answer to a request it replaces the whole list; otherwise it is merged
// by floor id, so that floors it leaves out stay as they were.
void SignTowerController::onFloors(const SCMD5300& record) {
    if (_Socket.answers(5300))
        tower().setSignTowerList(record.a_hasPassList);
    else
        tower().mergeFloors(record.a_hasPassList);
}
