/*
 * Asks the server for battle records and starts each battle when its record and its turn have both
 * come. `requestBattlesOf` fetches a script's automatic battles ahead; `startBattle` and
 * `onRecord` meet in `playAwaited`, whichever comes first. Records of hand battles are not kept:
 * they play on arrival or are dropped.
 */
#include "battle/run/BattleExchange.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/map/MapManager.h"
#include "battle/run/CopyScreen.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/battlePictures.h"
#include "engine/base/findIn.h"
#include "net/CustomSocket.h"

BattleExchange::BattleExchange() {
    CustomSocket::getInstance().addCmdListener(2100, {this, &BattleExchange::onRecord});
    MinorDispatcher::getInstance().addEventListener(StepEvent::BATTLE_DUE, {this, &BattleExchange::onBattleDue});
}

void BattleExchange::requestBattlesOf(const SCMD20000& script) {
    records.clear();
    for (const SCMD20000Event& event : script.c_events)
        if (event.b_type.value == StepEventInfo::TYPE_BATTLE)
            CustomSocket::getInstance().sendAnyway(2100, CCMD2100{SCMD2100::AUTO, static_cast<int>(event.c_key), 0});
}

void BattleExchange::forget() {
    records.clear();
    awaited.reset();
    nextRecord.end();
    isRefused = false;
}

void BattleExchange::startBattle(int battleId) {
    awaited = lastAutomatic = battleId;
    // A question sent ahead may still be open, and the battle is then asked for twice. The first
    // answer plays; the second is just stored, as the battle is no longer awaited.
    if (!playAwaited())
        askForNext(2100, CCMD2100{SCMD2100::AUTO, battleId, 0});
}

void BattleExchange::startFight(int id) {
    // Kept because the orders sent by `setCmd` must name the fight.
    fightId = id;
    askForNext(2100, CCMD2100{SCMD2100::HAND, id, 0});
}

void BattleExchange::setCmd(const std::vector<CCMD2101Info>& orders) {
    askForNext(2101, CCMD2101{fightId, orders});
}

void BattleExchange::onBattleDue(Event& event) {
    const auto& due = event.data.get<StepEventInfo>();
    const int key = static_cast<int>(due.eventKey);
    if (due.eventType == StepEventInfo::TYPE_HAND_BATTLE)
        startFight(key);
    else
        startBattle(key);
}

void BattleExchange::onRecord(const SCMD2100& received) {
    SCMD2100 record = received;
    const bool isInHandBattle = StepHandOut::status() == StepStauts::STAUTS_HAND_BATTLE;
    // A record of neither type is sorted by the step under way, as `onRecord` handles only these
    // two.
    if (record.i_type.value != SCMD2100::AUTO && record.i_type.value != SCMD2100::HAND)
        record.i_type = isInHandBattle ? SCMD2100::HAND : SCMD2100::AUTO; // what was asked for

    battlePictures::preload(record, MapManager::getInstance().getIsNewMap());
    if (record.i_type.value == SCMD2100::AUTO) {
        records[record.a_battleId] = std::move(record);
        // Does nothing for a record fetched ahead of its turn; that one waits in `records` for
        // `startBattle`.
        playAwaited();
    } else if (isInHandBattle) {
        play(record);
    }
}

void BattleExchange::askForNext(int cmd, const Message& question) {
    isRefused = false;
    // The earlier question is ended first, so that this object follows only the latest one.
    nextRecord.end();
    nextRecord = CustomSocket::getInstance().sendAnyway(cmd, question);
    nextRecord.otherwise({this, [this, cmd, question](bool isTold) {
                              // An untold failure repeats the same question. A told one leaves
                              // `isStuck` true until the next question or `forget`.
                              if (!isTold)
                                  return askForNext(cmd, question);
                              isRefused = true;
                              if (CopyScreen* screen = CopyScreen::provider())
                                  screen->updateTxt(-1); // with a way out
                          }});
}

bool BattleExchange::playAwaited() {
    const SCMD2100* record = awaited ? findIn(records, *awaited) : nullptr;
    if (!record)
        return false;
    // Reset before playing, since a listener to the event that `play` sends may start the next
    // battle, whose number would else be lost. The record itself stays in `records`.
    awaited.reset();
    play(*record);
    return true;
}

void BattleExchange::play(const SCMD2100& record) {
    nextRecord.end();
    // The battle state takes the record before the event goes out, so that listeners to BATTLE
    // find it in place.
    const bool taken = BattleConditionMgr::getInstance().setBattleProcess(record);
    MinorDispatcher::simpleDispatch(taken ? StepEvent::BATTLE : StepEvent::BATTLE_REFUSED);
}
