/*
 * Runs a draw and keeps the balance on display in step with it. `draw` takes the price off the
 * local balance at once and remembers it in `advanced`. A currency reply or the prize sets that to
 * 0, as there is then nothing to give back. `showTrueBalance` lifts the lock and returns what is
 * still advanced.
 */
#include "welfare/crystal/MagicCrystalCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/saturated.h"
#include "items/economy/EconomyManager.h"
#include "login/session/whenLoggedOut.h"
#include "net/CustomSocket.h"
#include "net/records/economy.h"
#include "pages/rechargeQuestion.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/crystal/MJView.h"

namespace {

constexpr Millis longestLock = 15'000;
constexpr int diamondType = 4;

void addDiamonds(std::int64_t gain) {
    EconomyInfo amounts = EconomyManager::getInstance().economy();
    amounts.diamond = saturated(amounts.diamond + gain);
    EconomyManager::getInstance().setEconomy(amounts);
}

} // namespace

MagicCrystalCtrl::MagicCrystalCtrl() : page(PopKey::UI_WELFARE_MJ) {
    _Socket.addCmdListener(2500, {this, [this](const SCMD2500&) { advanced = 0; }});
    _Socket.addCmdListener(2501, {this, &MagicCrystalCtrl::onCurrenciesChanged});
    GameDispatcher::addNotify(WelfareEvent::WELFARE_MJ_AWARD_CHANGE, {this, [this] { advanced = 0; }});
    whenLoggedOut({this, &MagicCrystalCtrl::showTrueBalance});
}

bool MagicCrystalCtrl::draw(int price) {
    // Settles an earlier draw first, or its `advanced` would be overwritten and never given back.
    showTrueBalance();
    if (!hasDiamondsOrAsks(price))
        return false;
    withoutPrize = false;
    prize = WelfareRequest::getInstance().runMj().otherwise({this, &MagicCrystalCtrl::endWithoutPrize});
    WelfareManager::getInstance()._mj_diamond.askAnew();
    addDiamonds(-std::int64_t{price});
    advanced = price;
    locked = EconomyManager::getInstance()._is_lock = true;
    lock.start(longestLock, {this, [this] {
                                 // If the prize has come by now, the show goes on and only the
                                 // lock ends.
                                 withoutPrize = prize.isOpen();
                                 showTrueBalance();
                             }});
    return true;
}

void MagicCrystalCtrl::endWithoutPrize() {
    withoutPrize = true;
    showTrueBalance();
}

void MagicCrystalCtrl::showTrueBalance() {
    // A second call does nothing, so the page, the timer and the logout may all call it.
    if (!std::exchange(locked, false))
        return;
    lock.stop();
    EconomyManager::getInstance()._is_lock = false;
    addDiamonds(std::exchange(advanced, 0)); // announces even a gain of nothing
}

void MagicCrystalCtrl::onCurrenciesChanged(const SCMD2501& record) {
    for (const SCMD2501Info& change : record.change_list)
        if (change.type.value == diamondType)
            advanced = 0;
}
