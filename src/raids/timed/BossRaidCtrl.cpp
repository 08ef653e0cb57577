/*
 * Keeps a raid's page up to date and leads an attack from its request to its result. While the
 * raid is open, the ticker repeats the boss and score requests and runs the countdowns; onBoss and
 * onCoolDown store what they get in the model, and the page is told only if one is held. An attack
 * passes through toFight, enterFight and showResult to leaveFight, which leaves the scene and sets
 * the timer for automatic clearing. The cool-down's countdown also takes the steps of automatic
 * fighting. Leaving the page or logging out ends the modes and empties the ticker.
 */
#include "raids/timed/BossRaidCtrl.h"

#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "login/session/whenLoggedOut.h"
#include "raids/timed/BossRaidPage.h"
#include "tips/question.h"
#include "tips/warn.h"
#include "ui/modal/Alert.h"
#include "welfare/WelfareEvent.h"

namespace {

constexpr int startTestGap = 10, bossGap = 30, scoreGap = 100; // in acts of the ticker
constexpr Millis resultTime = 2000, clearingDelay = 3000;

void tell(int textId) {
    Alert::show(LanguageConfig::Get(textId), {.modal = true});
}

} // namespace

BossRaidCtrl::BossRaidCtrl(BossRaidManager& raid)
    : raid(raid), modes(raid, {this, &BossRaidCtrl::toFight}, {this, &BossRaidCtrl::toClearCD}) {
    GameDispatcher::addNotify(WelfareEvent::WELFARE_GG_CHANGE, {this, &BossRaidCtrl::onWindowChange});
    GameDispatcher::addNotify(SceneEvent::RUN_LEFT, {this, &BossRaidCtrl::onRunLeft});
    GameDispatcher::addNotify(SceneEvent::ENDED_UNSEEN, {this, &BossRaidCtrl::onEndedUnseen});
    whenLoggedOut({this, &BossRaidCtrl::onLogout});
}

void BossRaidCtrl::ask(int cmd) {
    if (raid.terms().asksWithAByte)
        send(cmd, Int8(0));
    else
        send(cmd);
}

void BossRaidCtrl::requestBossBlood() {
    send(raid.terms().commands.boss);
}

void BossRaidCtrl::requestScore() {
    ask(raid.terms().commands.score);
}

void BossRaidCtrl::requestRanks() {
    ask(raid.terms().commands.ranks);
}

void BossRaidCtrl::requestCDInfo() {
    ask(raid.terms().commands.coolDown);
}

Asked BossRaidCtrl::requestResult() {
    return send(raid.terms().commands.result, raid.bossId());
}

// A refusal also ends automatic fighting, which would otherwise ask again after eleven more free
// steps.
void BossRaidCtrl::toFight() {
    if (!MinorController::getInstance().askForFight(raid.terms().commands.attack, raid.bossId()))
        modes.endFighting();
}

void BossRaidCtrl::toClearCD() {
    ask(raid.terms().commands.clear);
    // Asked after the clearing, so that the answer can carry the new end.
    requestCDInfo();
}

void BossRaidCtrl::requestAttackBoss() {
    const auto& texts = raid.terms().texts;
    // With automatic fighting on, the button offers to end the modes instead of attacking. A slain
    // text of 0 means that this raid does not refuse an attack on a dead boss here.
    if (raid.isAutoFight())
        modes.askToEndBoth();
    else if (!raid.isOpen())
        tell(texts.closed);
    else if (texts.slain != 0 && raid.boss && raid.boss->health <= 0)
        warn(texts.slain);
    else
        toFight();
}

void BossRaidCtrl::requestClearCD() {
    if (raid.isAutoCd() || raid.isAutoFight())
        return modes.askToEndBoth();
    if (!raid.inCD())
        return tell(raid.terms().texts.noCoolDown);
    const int price = EntryMgr::getInstance().getSysInt(raid.terms().values.clearPrice);
    askYesOrNo(LanguageConfig::substitute(raid.terms().texts.askToClear, price), {this, &BossRaidCtrl::toClearCD});
}

void BossRaidCtrl::onPageTaken() {
    followWindow();
}

void BossRaidCtrl::requestState() {
    // Boss and score are asked for even when the raid is closed; only the cool-down and the ticker
    // depend on its being open.
    requestBossBlood();
    requestScore();
    if (!raid.isOpen())
        return;
    requestCDInfo();
    ticker.start();
}

void BossRaidCtrl::onPageActive() {
    raid.isInAriBossView = true;
    // After a fight, leaveFight has already set the timer for the clearing, so this activation
    // only takes the flag down.
    if (!std::exchange(raid.isNowComfromAriBoss, false))
        modes.autoClearCD();
}

void BossRaidCtrl::onPageLeft() {
    // The modes must be read before rest() switches them off, or the warning would never come.
    if (raid.isAutoCd() || raid.isAutoFight())
        warn(raid.terms().texts.modesEnded);
    rest();
}

void BossRaidCtrl::onWindowChange() {
    BossRaidPage* page = heldPage();
    if (!page)
        return;
    if (raid.isOpen()) {
        followWindow();
        return ticker.start();
    }
    // The raid is no longer open, so the repeated requests end, and score and boss are asked for
    // one last time.
    ticker.removeAll();
    requestScore();
    requestBossBlood();
    page->clearTimes();
}

void BossRaidCtrl::followWindow() {
    ticker.addFormatTimeListener(raid.prepareTime(), {this, &BossRaidCtrl::showRestTime});
    ticker.addTimeWorker(startTestGap, {this, &BossRaidCtrl::testStart});
    ticker.addTimeWorker(bossGap, {this, &BossRaidCtrl::requestBossBlood});
    ticker.addTimeWorker(scoreGap, {this, &BossRaidCtrl::requestScore});
    // Serves a page opened in mid-fight, which would otherwise wait 10 acts before it counts down
    // to the end.
    testStart();
}

void BossRaidCtrl::testStart() {
    if (!raid.isStart())
        return;
    // From here the countdown aims at the end of the fight, and the test for its start has done
    // its work and removes itself.
    ticker.addFormatTimeListener(raid.endTime(), {this, &BossRaidCtrl::showRestTime});
    ticker.removeTimeWorker({this, &BossRaidCtrl::testStart});
}

void BossRaidCtrl::showRestTime(const std::string& timeLeft) {
    if (BossRaidPage* page = heldPage())
        page->updateRestTime(timeLeft);
}

void BossRaidCtrl::showCoolDown(const std::string& timeLeft) {
    if (BossRaidPage* page = heldPage())
        page->updateCD(timeLeft);
    if (!resultBox) // its closing would hide the next fight
        modes.autoFight();
}

void BossRaidCtrl::onBoss(const RaidBoss& boss) {
    raid.boss = boss;
    if (BossRaidPage* page = heldPage())
        page->updateBoss();
}

void BossRaidCtrl::onScore(int merit, int rank) {
    if (BossRaidPage* page = heldPage())
        page->updateScore(merit, rank);
}

void BossRaidCtrl::onCoolDown(std::uint32_t end) {
    // The model keeps the end even without a page, since inCD() reads it from there.
    raid.cdTime = end;
    if (heldPage())
        ticker.addFormatTimeListener(end, {this, &BossRaidCtrl::showCoolDown}, BossTimeCtrl::Format::minutes);
}

void BossRaidCtrl::enterFight(int copyId) {
    closeOtherView();
    // If the scene cannot be entered, automatic fighting ends rather than trying again.
    if (!MinorController::getInstance().enterPushedScene(copyId))
        modes.endFighting();
}

// His rest has begun with the fight, and his merit counts at once.
void BossRaidCtrl::onRunLeft() {
    if (!raid.isInScene())
        return;
    requestScore();
    requestCDInfo();
}

void BossRaidCtrl::onEndedUnseen(Event& event) {
    // Both raids listen to this event; a run of another kind is left alone.
    if (event.data.toInt() != raid.terms().copyType)
        return;
    requestScore();
    requestCDInfo();
}

void BossRaidCtrl::showResult(const std::string& words) {
    closeResult();
    requestScore();
    requestCDInfo();
    resultBox = Alert::show(words, {.flags = Alert::YES,
                                    .para = {.YesLabel = Alert::okLabel()},
                                    .closeHandler = {this, &BossRaidCtrl::leaveFight}});
    // After 2 seconds the timer closes the box as OK would, so automatic fighting can go on
    // without the player.
    resultTimer.start(resultTime, {this, &BossRaidCtrl::closeResult});
}

void BossRaidCtrl::closeResult() {
    // This reference of its own keeps the box alive even if leaveFight empties resultBox during
    // the closing.
    if (const Ref<Alert> box = resultBox)
        box->removeAlert("OK");
}

void BossRaidCtrl::leaveFight() {
    // Works once for each box: a second call finds null and returns. Emptying resultBox also lets
    // showCoolDown take the steps of automatic fighting again.
    if (!std::exchange(resultBox, nullptr))
        return;
    resultTimer.stop();
    raid.isNowComfromAriBoss = true;
    MinorController& run = MinorController::getInstance();
    if (raid.isInScene() && run.isFree()) // the next attack goes on
        run.exitScene();
    // autoClearCD tests the cool-down, and these 3 seconds give the answer to showResult's request
    // time to come.
    clearingTimer.start(clearingDelay, {&modes, &AutoModes::autoClearCD});
}

void BossRaidCtrl::rest() {
    raid.isInAriBossView = false;
    ticker.stop();
    ticker.removeAll();
    modes.clearAuto();
}

void BossRaidCtrl::onLogout() {
    rest();
    resultTimer.stop();
    clearingTimer.stop();
    // resultBox is emptied before the box closes, so leaveFight returns at once and a logout
    // neither leaves a scene nor starts the clearing timer again.
    if (const Ref<Alert> box = std::exchange(resultBox, nullptr))
        box->removeAlert("OK");
}
