/*
 * Passes the server's messages about the boss trial to `BossProxy` and, after those that change
 * the open bosses or the counters, has the badge counted again. The proxy must be updated first,
 * since the badge is read from it. The requests return nothing: their answers come through the
 * listeners set up in the constructor.
 */
#include "stages/trial/BossControler.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "races/tower/SignTowerManager.h"
#include "stages/trial/BossProxy.h"
#include "stages/trial/BossTestDiaoLuoView.h"
#include "stages/trial/BossView.h"

using namespace BossTestCmd;

namespace {

BossProxy& trial() {
    return BossProxy::getInstance();
}

// The count goes to two places: the trial's own tab, and the mark for `TYPE_2`, which the sign
// tower can light as well.
void countBadge() {
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_2, PopKey::BOSSTEST_MAIN_PANEL, trial().badge()});
    trial().checkNewLabel();
}

} // namespace

BossControler::BossControler() : page(PopKey::BOSSTEST_MAIN_PANEL) {
    _Socket.addCmdListener(bossUpdateCmd, {this, [](const SCMD2005& state) {
                                               trial().updateList(state);
                                               countBadge();
                                           }});
    _Socket.addCmdListener(bossOpenCmd, {this, [](const SCMD2006& boss) {
                                             trial().addBoss(boss.a_bossId.value);
                                             countBadge();
                                         }});
    _Socket.addCmdListener(bossWarUpdateCmd, {this, [](const SCMD2007& counters) {
                                                  trial().updateWarInfo(counters);
                                                  countBadge();
                                              }});
    // Nothing is stored from this answer; it only has the badge counted anew.
    _Socket.addCmdListener(isOpenNewCmd, {this, [] { countBadge(); }});
    _Socket.addCmdListener(beatenCmd, {this, [](const SCMD2018& passed) { trial().setHasPassBossTest(passed); }});
    // A VIP change asks for the whole state again, and the answer ends in `updateList`.
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_CHANGE, {this, &BossControler::updateBossList});
    // The tower's count feeds the shared mark but not the trial's tab, so only the mark is sent
    // again.
    SignTowerManager::getInstance().addEventListener(SignTowerManager::BADGE_COUNTED,
                                                     {this, [] { trial().checkNewLabel(); }});
}

void BossControler::updateBossList() {
    send(bossUpdateCmd);
}

void BossControler::isOpenNewRequest() {
    send(isOpenNewCmd);
}

void BossControler::toGetHasPassBossTest() {
    send(beatenCmd, CCMD2018{});
}

void BossControler::showDrops(std::vector<int> itemIds) {
    dropList->showTip(std::move(itemIds));
}
