#include "welfare/joinWelfare.h"

#include "engine/base/singleton.h"
#include "pages/sources/ActivitySource.h"
#include "welfare/WelfareManager.h"
#include "welfare/activityRules.h"

namespace {

class RegisteredActivities : public ActivitySource {
    bool isRunning(int activityId) const override { return WelfareManager::getInstance().activityIsBegin(activityId); }
    bool isNotEnded(int activityId) const override { return activityRules::isActivityOpenById(activityId); }
};

} // namespace

void joinWelfare() {
    static auto& activities = forever(new RegisteredActivities);
    ActivitySource::provide(&activities);
}
