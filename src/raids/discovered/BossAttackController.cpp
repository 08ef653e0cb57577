/*
 * Links the server's messages on the discovered bosses to `BossAttackManager`: replies are written
 * into the model, except the one that names a scene to enter. Requests go out on a call, when a
 * run is left, or when a boss fight has ended unseen. The model's `bossId` joins the fight request
 * to the later award request.
 */
#include "raids/discovered/BossAttackController.h"

#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "core/notify/GameDispatcher.h"
#include "net/CustomSocket.h"
#include "raids/discovered/BossAttackManager.h"
#include "tips/ifUnchanged.h"
#include "tips/priceQuestion.h"

namespace {

BossAttackManager& model() {
    return BossAttackManager::getInstance();
}

} // namespace

BossAttackController::BossAttackController() {
    _Socket.addCmdListener(2202, {this, [](const SCMD2202& coolDown) { model().setCd(coolDown); }});
    _Socket.addCmdListener(2204, {this, [](const SCMD2204& fight) {
                                      MinorController::getInstance().enterPushedScene(fight.a_sceneId.value);
                                  }});
    _Socket.addCmdListener(2206, {this, [](const SCMD2206& count) { model().setBossNum(count.a_bossNum.value); }});
    _Socket.addCmdListener(2207, {this, [](const SCMD2207& list) { model().setBossAttackList(list.a_recordList); }});
    GameDispatcher::addNotify(SceneEvent::RUN_LEFT, {this, &BossAttackController::sendCdInfoRequest});
    GameDispatcher::addNotify(SceneEvent::ENDED_UNSEEN, {this, &BossAttackController::onEndedUnseen});
}

void BossAttackController::sendFightRequest(int bossId) {
    // The boss is remembered only if `askForFight` says yes, so a refused request doesn't change
    // whose award is asked for.
    if (MinorController::getInstance().askForFight(2204, bossId))
        model().bossId = bossId;
}

Asked BossAttackController::sendAwardRequest() {
    return send(2205, Int32(model().bossId));
}

void BossAttackController::clearCD() {
    // The price goes in as a number for the question and as a function that can be read again at
    // the answer; `clearCD` is the way to ask anew.
    if (model().cdCost() > 0 && model().inCD())
        askDiamondPrice(model().cdCost(),
                        ifUnchanged([] { return model().cdCost(); }, {this, &BossAttackController::sendClearCDRequest},
                                    {this, &BossAttackController::clearCD}));
}

void BossAttackController::sendClearCDRequest() {
    send(2203, Int8(0));
    if (MinorController::getInstance().isFree()) // or else it would tell that the player has left his run
        sendCdInfoRequest();
}

void BossAttackController::onEndedUnseen(Event& event) {
    // The payload is a scene type; the end of another kind of scene changes nothing here.
    if (event.data.toInt() != SceneType::BOSS_ATTACK)
        return;
    sendBossStatusRequest();
    sendCdInfoRequest();
    sendBossListRequest();
}
