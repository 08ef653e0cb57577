#include "welfare/joinWelfare.h"

#include "engine/base/singleton.h"
#include "login/session/PurchaseSource.h"
#include "pages/sources/ActivitySource.h"
#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"
#include "welfare/WelfareManager.h"
#include "welfare/activities/DailyActivityCtl.h"
#include "welfare/activityRules.h"
#include "welfare/box/WelfareBoxCtrl.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/centre/WelfareController.h"
#include "welfare/centre/WelfareCtrl.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/levelReward/LevelRewardController.h"

namespace {

class RegisteredActivities : public ActivitySource {
    bool isRunning(int activityId) const override { return WelfareManager::getInstance().activityIsBegin(activityId); }
    bool isNotEnded(int activityId) const override { return activityRules::isActivityOpenById(activityId); }
};

class PendingPurchase : public PurchaseSource {
    Payload orderedGoods() const override { return WelfareRequest::getInstance().goods; }
};

} // namespace

void joinWelfare() {
    static auto& activities = forever(new RegisteredActivities);
    ActivitySource::provide(&activities);
    static auto& purchase = forever(new PendingPurchase);
    PurchaseSource::provide(&purchase);

    fillSlot(ControllerSlot::WelfareCtrl, [] { WelfareCtrl::getInstance(); });
    fillSlot(ControllerSlot::WelfareBoxCtrl, [] { WelfareBoxCtrl::getInstance(); });
    fillSlot(ControllerSlot::DailyActivityCtl, [] { DailyActivityCtl::getInstance(); });
    fillSlot(ControllerSlot::LevelRewardController, [] { LevelRewardController::getInstance(); });
    fillSlot(ResetSlot::WelfareManager, [] { WelfareManager::getInstance().dispose(); });
    fillSlot(ResetSlot::WelfareBoxManager, [] { WelfareBoxManager::getInstance().dispose(); });
    fillSlot(BatchSlot::RechargeRewards, [] {
        WelfareController::getInstance(); // ahead of its own slot, or a quick answer would find nobody
        WelfareRequest::getInstance().reqCZAwardInfo();
    });
    fillSlot(BatchSlot::WelfareCommands, [] { WelfareController::getInstance(); });
    fillSlot(BatchSlot::WelfareCentre, [] { WelfareRequest::getInstance().init(); });

    ReconnectRefresh& reconnection = ReconnectRefresh::getInstance();
    reconnection.fill(
        ReconnectRefresh::Activities, +[] { WelfareRequest::getInstance().requestHDGGInfo(); });
    reconnection.fill(
        ReconnectRefresh::WelfareBox, +[] { WelfareRequest::getInstance().getBoxInfo(); });
}
