/*
 * Listens to the step events of a run and shows each on the copy screen. Moves are applied at
 * once, battles go to the playback, and a gathering runs as a chain: its effect, then its gains,
 * then the completion event. The steps of that chain share the list of gains and the count of
 * those already shown.
 */
#include "battle/fight/MinorViewEventCenter.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorDispatcher.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SoundMgr.h"
#include "core/tables/LanguageConfig.h"

namespace {

constexpr int badMoveText = 949;
constexpr double gainSpacing = 20;

void completeStep() {
    MinorDispatcher::simpleDispatch(StepEvent::STEP_COMPLETE);
}

} // namespace

MinorViewEventCenter::MinorViewEventCenter() : battle({this, &MinorViewEventCenter::updateTexts}) {
    MinorDispatcher& hub = MinorDispatcher::getInstance();
    hub.addEventListener(StepEvent::MOVE, {this, &MinorViewEventCenter::onMove});
    hub.addEventListener(StepEvent::CAIJI, {this, &MinorViewEventCenter::onGathering});
    hub.addEventListener(StepEvent::END_IS_MOVE, {this, &MinorViewEventCenter::onLastMove});
    hub.addEventListener(StepEvent::BATTLE, {this, [this] { battle.play(); }});
    // A refused battle still goes through the playback, which skips it instead of playing it.
    hub.addEventListener(StepEvent::BATTLE_REFUSED, {this, [this] { battle.skip(); }});
}

void MinorViewEventCenter::copyResultHandler(const SCMD2003& result) {
    SoundMgr::getInstance().playEffect(result.b_isWin.value == 1 ? "Win" : "Lose");

    GameDispatcher::sendNotify(SceneEvent::COPY_RESULT, result);
    // The screen may not exist when the result arrives, so it is asked for without being required.
    if (CopyScreen* screen = CopyScreen::provider())
        screen->setShown(false);
    GameDispatcher::sendNotify(MGEvents::GUIDE_TRIGGER_EndACopy);
}

void MinorViewEventCenter::bossAttackHandler(const SCMD2201& boss) {
    GameDispatcher::sendNotify(SceneEvent::BOSS_FOUND, boss);
}

// Besides ending what plays, this puts the exploration rate back to -1, the value it has before
// any move of the role.
void MinorViewEventCenter::stop() {
    battle.stop();
    effect.remove();
    gains.clear();
    explorationRate = -1;
}

void MinorViewEventCenter::onMove(Event& event) {
    const auto& move = event.data.get<StepMove>();
    // A negative cell is logged and dropped before it reaches the field, and the texts stay as
    // they were.
    if (move.cell.x < 0 || move.cell.y < 0)
        return SLOG::ERROR(LanguageConfig::Get(badMoveText));
    CopyScreen::get().field().moveUnit(move.id, move.type, move.cell);
    if (move.type == UnitType::ROLE) {
        // The rate has to be stored first, because updateTexts reads it from the field. Moves of
        // other units leave it alone.
        explorationRate = move.explor;
        updateTexts();
    }
}

void MinorViewEventCenter::onGathering(Event& event) {
    const auto& gathering = event.data.get<StepEventInfo>();
    gains = gathering.gain;
    // Goods are turned into gains of their own type, so that one loop shows both: two gains and
    // one kind of goods make three entries.
    for (const StepGoods& goods : gathering.goods)
        gains.push_back({StepGoods::type, goods.num});

    CopyScreen::get().field().removeUnitsWhereRoleExists();
    effect.play({UnitType::CAIJI}, {this, &MinorViewEventCenter::showGains});
}

void MinorViewEventCenter::showGains() {
    effect.remove();
    // Without gains no callback would ever come, so the step has to be completed here or the run
    // would wait.
    if (gains.empty())
        return completeStep();

    // Reset before the loop, since a gain may report back while the others are still being added.
    gainsShown = 0;
    double raise = 0;
    // Iterates over a copy, because a callback can complete the step, and what follows may replace
    // or clear the member. Each gain stands 20 further than the one before: 0, 20, 40.
    for (const StepGain& gain : std::vector(gains)) {
        CopyScreen::get().field().showGain(gain.type, gain.num, raise, {this, &MinorViewEventCenter::onGainShown});
        raise += gainSpacing;
    }
}

void MinorViewEventCenter::onGainShown() {
    // Only the last callback goes on: with three gains the first two merely count.
    if (++gainsShown == gains.size())
        completeStep();
}

void MinorViewEventCenter::onLastMove() {
    effect.playOnce("shuizhao", &completeStep);
}

void MinorViewEventCenter::updateTexts() {
    CopyScreen::get().updateTxt(explorationRate);
}
