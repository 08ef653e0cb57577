/*
 * Plays a loaded battle from first action to last. A timer starts playAction, which changes the
 * battle state and hands the action to the action player; onActionEnd adds the later ticks and
 * starts the timer again. After the last action the playback waits for orders if a turn is to
 * follow, or goes through the closing effect, the overtime notice and the level-ups to complete.
 * Skipping leads straight to complete, which tidies up and reports the step as done.
 */
#include "battle/fight/BattlePlayback.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/fight/battleChanges.h"
#include "battle/fight/matesNotice.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/sceneUnits.h"
#include "core/tables/LanguageConfig.h"
#include "ui/modal/Alert.h"

namespace {

// While the event has points left, every third action costs one of them.
constexpr int actionsForAPoint = 3;
constexpr int overtimeText = 950;
constexpr Point overtimePlace{295, 75};

// The skill bar that picks by itself goes on when the player has left; nobody else gives orders then.
bool hasTurnToOrder() {
    return runningBattle().hasNextTurn() && (!CopyScreen::isClosed() || MinorController::getInstance()._isAutoHand);
}

Millis pauseBeforeFirstAction() {
    return 300 / StepHandOut::multiple;
}

// The highest speeds hurry by half again.
Millis pauseBetweenActions() {
    const std::int64_t speed = StepHandOut::multiple;
    // In whole numbers, speed 4 gives 125 ms, and speed 6 divides by 9 and gives 55 ms.
    return 500 / (speed < 5 ? speed : speed * 3 / 2);
}

void showOpponents() {
    CopyScreen::Items& items = CopyScreen::get().items();
    // Enemy heroes take precedence: monsters get their bars only when there are none.
    if (const BattleUnits heroes = runningBattle().getEMYLConditions(); !heroes.empty())
        items.initEnemyBlood(heroes);
    else if (const BattleUnits monsters = runningBattle().getLiveMonConditiions(); !monsters.empty())
        items.initMonsterBlood(monsters);
}

void takeHitPointsOfTheEvent() {
    // The entries are taken out as they are used, so the later call from complete doesn't set the
    // same hit points again.
    for (const SCMD20000EventBlood& entry : std::exchange(StepHandOut::event.bloods, {})) {
        runningBattle().resetHp(entry.a_mercId, entry.b_blood);
        if (const BattleCondition* hero = runningBattle().getYLCondition(entry.a_mercId))
            CopyScreen::get().items().updateMercBlood(*hero);
    }
}

} // namespace

void BattlePlayback::play() {
    interrupt();
    CopyScreen& screen = CopyScreen::get();
    screen.field().setRoleVisible(false);
    screen.field().removeUnitsWhereRoleExists();
    showOpponents();

    action = 0;
    if (!runningBattle().timeline.actions().empty()) {
        // The fog stays up while orders are awaited, so a following turn finds it already there.
        if (!fog.isShown())
            fog.play({.kind = UnitType::COMMON_ATLAS, .key = "fog", .loop = true});
        pause.start(pauseBeforeFirstAction(), {this, &BattlePlayback::playAction});
        screen.fight().enterFight();
    } else if (hasTurnToOrder()) {
        askForOrders();
        screen.fight().enterFight();
    } else {
        complete();
    }
}

void BattlePlayback::goOnUnseen() {
    matesNotice::hide();
    // Closing the box lets its close handler carry the playback on to the level-ups, so complete
    // isn't called here.
    if (const Ref<Alert> box = overtimeBox.lock())
        box->removeAlert("OK");
    else if (awaitsOrders && !hasTurnToOrder())
        complete();
}

void BattlePlayback::skip() {
    CopyScreen::get().field().removeUnitsWhereRoleExists();
    complete();
}

void BattlePlayback::stop() {
    interrupt();
    matesNotice::hide();
    fog.remove();
    report = {};
}

void BattlePlayback::playAction() {
    // The count runs on over the turns of a battle and starts again in complete. With 2 points,
    // actions 3 and 6 cost one each and action 9 costs nothing.
    if (++actionsPlayed % actionsForAPoint == 0 && StepHandOut::event.useStep > 0)
        spendActionPower(1);

    const BattleAction& due = runningBattle().timeline.actions().at(action);
    // The state changes before the action is shown, because the action player refreshes the items
    // from it.
    battleChanges::apply(due, report);
    for (const SCMD2100ON& notice : runningBattle().timeline.getBattleNotifies(due.timestamp))
        battleChanges::apply(notice);
    actionPlayer.play(due, {this, &BattlePlayback::onActionEnd});
}

void BattlePlayback::onActionEnd() {
    // These ticks belong to the action just shown, so they are fetched before the index moves on.
    for (const BuffDamage& tick : runningBattle().timeline.getLaterBuffDamage(action))
        battleChanges::apply(tick, report);
    if (++action < runningBattle().timeline.actions().size())
        pause.start(pauseBetweenActions(), {this, &BattlePlayback::playAction});
    else
        endActions();
}

void BattlePlayback::endActions() {
    // With another turn to come the battle isn't over: the remaining ticks, the fog's removal and
    // the closing effect wait for the last turn.
    if (hasTurnToOrder())
        return askForOrders();
    for (const BuffDamage& tick : runningBattle().timeline.getRemainBuffDamage())
        battleChanges::apply(tick, report);
    fog.remove();
    closingEffect.playOnce(sceneUnits::roleKey(runningBattle().isWin() ? "win" : "lose"),
                           {this, &BattlePlayback::showOvertime});
}

void BattlePlayback::askForOrders() {
    awaitsOrders = true;
    CopyScreen::get().fight().showSkillItem();
}

void BattlePlayback::showOvertime() {
    if (runningBattle().isOverTime())
        closingEffect.playOnce("dumiao", {this, &BattlePlayback::explainOvertime}, overtimePlace);
    else
        showLevelUps();
}

void BattlePlayback::explainOvertime() {
    // On a closed screen nobody could answer the box, so the playback would wait for good.
    if (CopyScreen::isClosed())
        return showLevelUps();
    const auto onClosed = [this] {
        // The box is forgotten first, so that nothing that follows tries to close it again.
        overtimeBox.reset();
        showLevelUps();
    };
    overtimeBox = Alert::show(LanguageConfig::Get(overtimeText), {.closeHandler = {this, onClosed}});
}

void BattlePlayback::showLevelUps() {
    if (!runningBattle().hasLevUp())
        return complete();
    for (const int heroId : runningBattle().levups())
        CopyScreen::get().items().playMercLevUpEffect(heroId);
    takeHitPointsOfTheEvent();
    closingEffect.playOnce(sceneUnits::roleKey("Lv.up"), {this, &BattlePlayback::complete});
}

// "STEP_COMPLETE" may end the run and empty the screen, so it comes last.
void BattlePlayback::complete() {
    CopyScreen& screen = CopyScreen::get();
    screen.fight().exitFight();
    if (StepHandOut::event.useStep > 0) {
        // Whatever the actions haven't used up is paid now. The amount is passed by value, so
        // useStep comes out at exactly 0.
        spendActionPower(StepHandOut::event.useStep);
        actionsPlayed = 0;
    }
    screen.field().setRoleVisible(true);
    takeHitPointsOfTheEvent();
    screen.items().clearAllAura();
    // The report is saved before stop, which empties it.
    report.save(MinorController::getInstance().lastBattleId());
    stop();
    MinorDispatcher::simpleDispatch(StepEvent::STEP_COMPLETE);
}

void BattlePlayback::spendActionPower(int points) {
    MSSceneManger::getInstance().actionPower -= points;
    StepHandOut::event.useStep -= points;
    actionPowerChanged();
}

void BattlePlayback::interrupt() {
    awaitsOrders = false;
    // The handlers go before the box is closed, or its close handler would start the level-ups of
    // a playback that is being broken off. Fog and report are left alone, as play also comes
    // through here between turns.
    dropHandlers();
    pause.stop();
    actionPlayer.stop();
    closingEffect.remove();
    if (const Ref<Alert> box = std::exchange(overtimeBox, {}).lock())
        box->removeAlert("OK");
}
