#include "battle/run/BattleExchange.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/map/MapManager.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/battlePictures.h"
#include "engine/base/findIn.h"
#include "net/CustomSocket.h"

namespace {

void play(const SCMD2100& record) {
    const bool taken = BattleConditionMgr::getInstance().setBattleProcess(record);
    MinorDispatcher::simpleDispatch(taken ? StepEvent::BATTLE : StepEvent::BATTLE_REFUSED);
}

} // namespace

BattleExchange::BattleExchange() {
    CustomSocket::getInstance().addCmdListener(2100, {this, &BattleExchange::onRecord});
    MinorDispatcher::getInstance().addEventListener(StepEvent::BATTLE_DUE, {this, &BattleExchange::onBattleDue});
}

void BattleExchange::requestBattlesOf(const SCMD20000& script) {
    records.clear();
    for (const SCMD20000Event& event : script.c_events)
        if (event.b_type.value == StepEventInfo::TYPE_BATTLE)
            requestBattleInfo(SCMD2100::AUTO, static_cast<int>(event.c_key));
}

void BattleExchange::forget() {
    records.clear();
    awaited.reset();
}

void BattleExchange::startBattle(int battleId) {
    awaited = lastAutomatic = battleId;
    if (!playAwaited())
        requestBattleInfo(SCMD2100::AUTO, battleId);
}

void BattleExchange::startFight(int id) {
    fightId = id;
    requestBattleInfo(SCMD2100::HAND, id);
}

void BattleExchange::setCmd(std::vector<CCMD2101Info> orders) const {
    CustomSocket::getInstance().sendMessage(2101, CCMD2101{fightId, std::move(orders)});
}

void BattleExchange::requestBattleInfo(int type, int battleId, int turn) {
    CustomSocket::getInstance().sendMessage(2100, CCMD2100{type, battleId, turn});
}

void BattleExchange::onBattleDue(Event& event) {
    const auto& due = event.data.get<StepEventInfo>();
    const int key = static_cast<int>(due.eventKey);
    if (due.eventType == StepEventInfo::TYPE_HAND_BATTLE)
        startFight(key);
    else
        startBattle(key);
}

void BattleExchange::onRecord(const SCMD2100& record) {
    battlePictures::preload(record, MapManager::getInstance().getIsNewMap());
    if (record.i_type.value == SCMD2100::AUTO) {
        records[record.a_battleId] = record;
        playAwaited();
    } else if (record.i_type.value == SCMD2100::HAND && StepHandOut::status == StepStauts::STAUTS_HAND_BATTLE) {
        play(record);
    }
}

bool BattleExchange::playAwaited() {
    const SCMD2100* record = awaited ? findIn(records, *awaited) : nullptr;
    if (!record)
        return false;
    awaited.reset();
    play(*record);
    return true;
}
