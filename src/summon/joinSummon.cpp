#include "summon/joinSummon.h"

#include "login/session/errorReactions.h"
#include "pages/startup/startUpSlots.h"
#include "summon/codex/TuJianControl.h"
#include "summon/codex/TuJianProxy.h"
#include "summon/codex/Tujian2Ctrl.h"
#include "summon/draw/YLZhaoHuanController.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/exchange/YLExchangeConroller.h"
#include "summon/race/YLCallActivityCtrl.h"
#include "summon/race/YLCallActivityManager.h"
#include "summon/share/YingLingShareController.h"

namespace {

void joinDraws() {
    FreeSummonSource::provide(&YLZhaoHuanManager::getInstance());
    fillSlot(ControllerSlot::YLZhaoHuanController, [] { YLZhaoHuanController::getInstance(); });
    fillSlot(ControllerSlot::YingLingShareController, [] { YingLingShareController::getInstance(); });
    fillSlot(BatchSlot::Summons, [] { YLZhaoHuanController::getInstance().InitServerData(); });
}

void onRewardAlreadyTaken() {
    YLCallActivityManager::getInstance().setHasGetReward(YLCallActivityManager::RANK_TYPE_ORANGE_CARDE, true);
}

void joinRaces() {
    constexpr int rewardAlreadyTaken = 4801;
    errorReactions::set(rewardAlreadyTaken, &onRewardAlreadyTaken);
    fillSlot(ControllerSlot::YLCallActivityCtrl, [] { YLCallActivityCtrl::getInstance(); });
    fillSlot(ResetSlot::YLCallActivityManager, [] { YLCallActivityManager::getInstance().dispose(); });
}

void joinExchange() {
    fillSlot(ControllerSlot::YLExchangeConroller, [] { YLExchangeConroller::getInstance(); });
    fillSlot(ResetSlot::YLExchangeConroller, [] { YLExchangeConroller::getInstance().dispose(); });
    fillSlot(BatchSlot::HeroExchange, [] { YLExchangeConroller::getInstance().toFresh(CCMD1549::ASK); });
}

void joinCodex() {
    fillSlot(ControllerSlot::Tujian2Ctrl, [] { Tujian2Ctrl::getInstance(); });
    fillSlot(ControllerSlot::TuJianControl, [] { TuJianControl::getInstance(); });
    fillSlot(ResetSlot::TuJianProxy, [] { TuJianProxy::getInstance().dispose(); });
    fillSlot(BatchSlot::Codex, [] { Tujian2Ctrl::getInstance().req_info(); });
}

} // namespace

void joinSummon() {
    joinDraws();
    joinRaces();
    joinExchange();
    joinCodex();
}
