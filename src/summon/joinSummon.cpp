#include "summon/joinSummon.h"

#include "pages/startup/startUpSlots.h"
#include "summon/codex/TuJianControl.h"
#include "summon/codex/TuJianProxy.h"
#include "summon/codex/Tujian2Ctrl.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/exchange/YLExchangeConroller.h"

namespace {

void joinDraws() {
    YLZhaoHuanManager::getInstance();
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
    joinExchange();
    joinCodex();
}
