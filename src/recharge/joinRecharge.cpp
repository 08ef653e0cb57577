#include "recharge/joinRecharge.h"

#include "pages/startup/startUpSlots.h"
#include "recharge/vip/VipManager.h"

void joinRecharge() {
    fillSlot(ResetSlot::VipManager, [] { VipManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Vip, [] { VipManager::getInstance().requstVipInfo(); });
}
