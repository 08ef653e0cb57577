/*
 * Hands the start-up the functions that make the controllers of this part, then those that send
 * their first requests. `DiamondRankRewardController` and `ChongBangCtrl` add their listeners in
 * their constructors, so until their slot has run they hear neither events nor replies.
 */
#include "races/joinRaces.h"

#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"
#include "races/diamonds/DiamondRankRewardController.h"
#include "races/race/ChongBangCtrl.h"
#include "races/shops/MarketCtrl.h"
#include "races/shops/SmShopCtrl.h"
#include "races/tower/SignTowerController.h"
#include "welfare/invites/InviteController.h"
#include "welfare/invites/InviteRequest.h"

void joinRaces() {
    fillSlot(ControllerSlot::MarketCtrl, [] { MarketCtrl::getInstance(); });
    fillSlot(ControllerSlot::SmShopCtrl, [] { SmShopCtrl::getInstance(); });
    fillSlot(ControllerSlot::InviteController, [] { InviteController::getInstance(); });
    fillSlot(ControllerSlot::ChongBangCtrl, [] { ChongBangCtrl::getInstance(); });
    fillSlot(ControllerSlot::DiamondRankRewardController, [] { DiamondRankRewardController::getInstance(); });
    fillSlot(ControllerSlot::SignTowerController, [] { SignTowerController::getInstance(); });

    // These requests go through the controllers' `getInstance`, except the one for invitations,
    // which is a plain function and is passed as it is.
    fillSlot(BatchSlot::Invites, InviteRequest::getInviteDataReq);
    fillSlot(BatchSlot::Market, [] { MarketCtrl::getInstance().toGetMarketCfgList(); });
    fillSlot(BatchSlot::RankingRace, [] { ChongBangCtrl::getInstance().getServerChongbangCfg(); });
    fillSlot(BatchSlot::BossTower, [] { SignTowerController::getInstance().toGetTodayHasPassTimes(); });
    // After a reconnection the market asks with `toGetNewMarketList`, not with the configuration
    // request used at the start.
    ReconnectRefresh::getInstance().fill(ReconnectRefresh::Market,
                                         {nullptr, [] { MarketCtrl::getInstance().toGetNewMarketList(); }});
}
