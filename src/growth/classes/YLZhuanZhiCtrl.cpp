/*
 * Sends a class change to the server and applies the answer. `changeClass` hands `placeOrder` the
 * rules' order and the sending step, and the answer under the same number 1564 updates the
 * account's template and the roster. The tip hangs on a notification instead, which the page
 * listens to as well.
 */
#include "growth/classes/YLZhuanZhiCtrl.h"

#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "growth/classes/YLZhuanZhiView.h"
#include "growth/classes/classRules.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "net/CustomSocket.h"
#include "net/records/training.h"
#include "tips/warn.h"

namespace {

constexpr int changedText = 1879;

} // namespace

YLZhuanZhiCtrl::YLZhuanZhiCtrl() : page(PopKey::YINGLING_ZHUANZHI) {
    _Socket.addCmdListener(1564, {this, &YLZhuanZhiCtrl::onAnswer});
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_ZHUANZHI_EFFECT, {this, &YLZhuanZhiCtrl::onChanged});
}

void YLZhuanZhiCtrl::changeClass(int slot) {
    placeOrder([slot] { return classRules::order(slot); },
               {this, [this](const GrowthOrder& order) {
                    send(1564, SCMD1564{order.heroes.front().mercId, order.terms});
                }});
}

void YLZhuanZhiCtrl::onAnswer(const SCMD1564& change) {
    AccountInfo::creat_cfg = change.b_mercCfgId.value;
    YLStartManager::getInstance().zhuanZhi(change.a_worldId.value, change.b_mercCfgId.value);
}

void YLZhuanZhiCtrl::onChanged() {
    // The page's two steps take 1000 and 1600 ms, so the tip comes as they end.
    outcome.start(changeTime, {this, [] { warn(changedText); }});
}
