/*
 * Fills the start-up's slots with the daily rewards. The controller slots create the controllers,
 * and the batch slots send their first requests. The work sits in lambdas, so it happens when a
 * slot is run and not while it is filled.
 */
#include "welfare/joinDailyRewards.h"

#include "pages/startup/startUpSlots.h"
#include "welfare/activeness/ActiveRewardCtr.h"
#include "welfare/cardDraw/ContinueLoginRewardController.h"
#include "welfare/crystal/MagicCrystalCtrl.h"
#include "welfare/signIn/DailyAwardCtr.h"
#include "welfare/wishing/WishingPoolCtrl.h"

void joinDailyRewards() {
    // `getInstance` is called for its side effect: the first call constructs the controller.
    fillSlot(ControllerSlot::ContinueLoginRewardController, [] { ContinueLoginRewardController::getInstance(); });
    fillSlot(ControllerSlot::ActiveRewardCtr, [] {
        ActiveRewardCtr::getInstance();
        WishingPoolCtrl::getInstance(); // these two have no slot of their own
        MagicCrystalCtrl::getInstance();
    });
    fillSlot(BatchSlot::SignIn, [] { DailyAwardCtr::getInstance().requestAwardInfo(); });
    fillSlot(BatchSlot::LoginRewards, [] { ContinueLoginRewardController::getInstance().toGetRewardInfos(); });
    fillSlot(BatchSlot::ActivenessRewards, [] { ActiveRewardCtr::getInstance().toGetRewardBagList(); });
    fillSlot(BatchSlot::Activeness, [] { ActiveRewardCtr::getInstance().toGetActiveList(); });
}
