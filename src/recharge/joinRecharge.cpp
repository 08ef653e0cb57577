#include "recharge/joinRecharge.h"

#include "pages/startup/startUpSlots.h"
#include "recharge/invest/InvestPlanCtr.h"
#include "recharge/promotions/HappyChargeCtrl.h"
#include "recharge/storefront/StorefrontCtrl.h"
#include "recharge/vip/VipController.h"
#include "vip/VipManager.h"

void joinRecharge() {
    fillSlot(ControllerSlot::VipController, [] {
        VipController::getInstance();
        StorefrontCtrl::getInstance();
    });
    fillSlot(ControllerSlot::HappyChargeCtrl, [] { HappyChargeCtrl::getInstance(); });
    fillSlot(ControllerSlot::InvestPlanCtr, [] { InvestPlanCtr::getInstance(); });
    fillSlot(ResetSlot::VipManager, [] { VipManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Vip, [] { VipManager::getInstance().requstVipInfo(); });
    fillSlot(BatchSlot::InvestTable, [] { InvestPlanCtr::getInstance().getInvestCfgInfo(); });
    fillSlot(BatchSlot::RechargeRewardItems, [] { HappyChargeCtrl::getInstance().requestAwardItem(); });
    fillSlot(BatchSlot::RechargePromotions, [] { HappyChargeCtrl::getInstance().initHappyCharge(); });
    fillSlot(BatchSlot::InvestPlan, [] { InvestPlanCtr::getInstance().toGetInvestPlanInfoList(); });
}
