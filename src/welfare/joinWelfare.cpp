/*
 * Gives other rooms two adapters: one answers whether an activity is running or has not ended, the
 * other hands out the goods of the purchase that `WelfareRequest` holds. Both are function
 * statics, so a repeated call would provide the same two objects again.
 */
#include "welfare/joinWelfare.h"

#include "engine/base/singleton.h"
#include "login/session/PurchaseSource.h"
#include "pages/sources/ActivitySource.h"
#include "welfare/WelfareManager.h"
#include "welfare/activityRules.h"
#include "welfare/centre/WelfareRequest.h"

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
}
