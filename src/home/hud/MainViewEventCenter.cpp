/*
 * Turns notifications into calls on the HUD. The handlers that draw look the HUD up afresh through
 * MainViewCtrl::view() and do nothing when it is null, so they can be registered before there is
 * one. What they missed until then is made good by showDefaultMainInfo(), which reads the present
 * values from the managers and not from an event.
 */
#include "home/hud/MainViewEventCenter.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "home/hud/MainView.h"
#include "home/hud/MainViewCtrl.h"
#include "items/economy/EconomyManager.h"
#include "login/LoginMessage.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "vip/VipManager.h"

namespace {

constexpr int plainEnergyCapValue = 7;

void showEnergy(MainView& hud) {
    // A limit from the VIP privilege wins; without one the cap comes from the system table. The
    // cap is looked up on each call, so a change of currencies and a change of VIP level both have
    // to end here.
    const int cap = VipManager::getInstance()
                        .privilegeLimit(VIPTypeDefine::POWER_LIMIT_TYPE)
                        .value_or(EntryMgr::getInstance().getSysInt(plainEnergyCapValue));
    hud.updatePower(EconomyManager::getInstance().economy().power, cap);
}

void showButtonMark(const Event& event) {
    const Ref<MainView> hud = MainViewCtrl::view();
    // A notification with another payload, or one that comes before the HUD, has no effect.
    if (const auto* mark = event.data.find<ButtonMark>(); mark && hud)
        hud->contentNewTip(mark->type, mark->show);
}

void keepTabCount(const Event& event) {
    MainContent::setTabCount(event.data.get<TabCount>());
}

// Not every feature marks its button anew for a role that has nothing waiting.
void takeOffMarks() {
    if (const Ref<MainView> hud = MainViewCtrl::view())
        hud->forgetMarks();
}

} // namespace

void MainViewEventCenter::startListeners() {
    GameDispatcher::addNotify(EconomyEvent::ECONOMY_CHANGE, {this, &MainViewEventCenter::showCurrencies});
    GameDispatcher::addNotify(LoginMessage::userDataUpdate, {this, &MainViewEventCenter::showRole});
    GameDispatcher::addNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE, &showButtonMark);
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_CHANGE, {this, &MainViewEventCenter::showVip});
    GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, &keepTabCount);
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, &takeOffMarks);
}

void MainViewEventCenter::showDefaultMainInfo() {
    showCurrencies();
    showRole();
}

void MainViewEventCenter::showCurrencies() {
    const Ref<MainView> hud = MainViewCtrl::view();
    if (!hud)
        return;
    const EconomyInfo& amounts = EconomyManager::getInstance().economy();
    hud->updateEconomy(amounts.gold, amounts.diamond, amounts.crystal);
    showEnergy(*hud);
}

void MainViewEventCenter::showRole() {
    const Ref<MainView> hud = MainViewCtrl::view();
    if (!hud)
        return;
    const double total = AccountInfo::totalExp;
    // The bar takes a share: 150 of 600 points gives 0.25. As total is a double the division keeps
    // its fraction, and a total of 0 gives an empty bar instead of a division by zero.
    hud->updateLevelExp(AccountInfo::level, total > 0 ? AccountInfo::currExp / total : 0);
    hud->updateName(std::string(AccountInfo::nickName));
    hud->updateTtile();
}

void MainViewEventCenter::showVip() {
    const Ref<MainView> hud = MainViewCtrl::view();
    if (!hud)
        return;
    hud->updateVipLev(VipManager::getInstance().vipLev());
    showEnergy(*hud);
}
