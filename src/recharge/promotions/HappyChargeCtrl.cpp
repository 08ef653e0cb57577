/*
 * Takes in the server's records on the promotions and passes them on. Progress (4102) and tier
 * tables (4104) are stored in HappyChargeMgr first and announced afterwards, so whoever hears the
 * notification already reads the new state. A gift's contents bypass the manager and go straight
 * to the page of their type. The tab of the first charge follows a flag of WelfareManager instead.
 */
#include "recharge/promotions/HappyChargeCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "net/CustomSocket.h"
#include "pages/ContentPopDic.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "recharge/promotions/DoubleChargeView.h"
#include "recharge/promotions/PromotionView.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int firstChargeTabText = 535;

// Sets the tab from the flag as it stands now, so the same handler serves both its appearance and
// its removal.
void updateFirstChargeTab() {
    if (WelfareManager::getInstance()._is_first_charge)
        ContentPopDic::registerTabToType(PopKey::UI_DOUBLE_CHARGE, LanguageConfig::Get(firstChargeTabText),
                                         ContentType::TYPE_HAPPY_CHARGE, 0);
    else
        ContentPopDic::unRegisterTabKey(PopKey::UI_DOUBLE_CHARGE, ContentType::TYPE_HAPPY_CHARGE);
}

// A count of 0 is sent as well, so the receiver also learns that the last tier has been claimed.
// Before the activity begins, nothing is sent at all.
void sendBadge(const Promotion& promotion) {
    if (WelfareManager::getInstance().activityIsBegin(promotion.activityId))
        GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                                   TabCount{ContentType::TYPE_HAPPY_CHARGE, promotion.tab,
                                            HappyChargeMgr::getInstance().claimableCount(promotion.kind)});
}

// Sends both badges whichever record came in: a 4102 record concerns one kind, a 4104 record all
// of them.
void announce() {
    GameDispatcher::sendNotify(MGEvents::EVENT_HAPPYCHARGE_CHANGE);
    sendBadge(promotionRules::recharge());
    sendBadge(promotionRules::spending());
}

} // namespace

HappyChargeCtrl::HappyChargeCtrl()
    : firstCharge(PopKey::UI_DOUBLE_CHARGE), recharge(PopKey::UI_RUNNING_CHARGE),
      spending(PopKey::UI_RUNNING_CONSUMPTION) {
    GameDispatcher::addNotify(WelfareEvent::WELFARE_FIRST_CZ_CHANGE, {this, [] { updateFirstChargeTab(); }});
    GameDispatcher::addNotify(ItemEvent::GIFT_CONTENTS, {this, &HappyChargeCtrl::onGiftContents});
    _Socket.addCmdListener(4102, {this, &HappyChargeCtrl::awardInfoReturn});
    _Socket.addCmdListener(4104, {this, &HappyChargeCtrl::onAwardItems});
}

// Asks for progress only. The tier tables need requestAwardItem, and a page stays hidden until
// both are there.
void HappyChargeCtrl::initHappyCharge() {
    requestAwardInfo(HappyChargeMgr::TYPE_RUNNING_CHARGE);
    requestAwardInfo(HappyChargeMgr::TYPE_RUNNING_CONSUMPTION);
}

void HappyChargeCtrl::onGiftContents(const Event& event) {
    const auto& contents = event.data.get<SCMD1298>();
    // Contents of another type are left alone.
    if (contents.b_type.value == ItemController::GIFT_CHARGE)
        setChargeLibaoContent(contents);
    else if (contents.b_type.value == ItemController::GIFT_CONSUMPTION)
        setConsumptionLibaoContent(contents);
}

void HappyChargeCtrl::setChargeLibaoContent(const SCMD1298& gift) {
    if (PromotionView* page = recharge.get())
        page->showGift(gift);
}

void HappyChargeCtrl::setConsumptionLibaoContent(const SCMD1298& gift) {
    if (PromotionView* page = spending.get())
        page->showGift(gift);
}

void HappyChargeCtrl::awardInfoReturn(const SCMD4102& record) {
    HappyChargeMgr::getInstance().setAwardInfo(record);
    announce();
}

void HappyChargeCtrl::onAwardItems(const SCMD4104& record) {
    // This replaces every tier object, so a page that still holds an old one has to choose again
    // when the announcement reaches it.
    HappyChargeMgr::getInstance().setItems(record);
    announce();
}
