/*
 * Turns the server's script records into plain steps and events and keeps them in two lists for
 * the step player. initSteps first gives the battle state both groups of attenders, then shares
 * continueStep with the later parts of a script.
 */
#include "battle/run/StepManager.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/fight/battleUnits.h"

#include <algorithm>

void StepManager::initSteps(const SCMD20000& script) {
    BattleConditionMgr& battle = BattleConditionMgr::getInstance();
    for (const SCMD20000Init& hero : script.a_attenders)
        battle.addYlConditions(parseInit(hero));
    for (const SCMD20000Init& mate : script.d_exAttends)
        battle.addYZYLConditions(parseInit(mate));
    continueStep(script);
}

// Appends, so steps of an earlier run would stay in front unless clearSteps came first. The last
// step to arrive decides isEnded, which relies on later parts bringing higher numbers.
void StepManager::continueStep(const SCMD20000& script) {
    std::ranges::transform(script.b_steps, std::back_inserter(steps), parseStep);
    std::ranges::transform(script.c_events, std::back_inserter(events), parseEvent);
}

void StepManager::clearSteps() {
    steps.clear();
    events.clear();
}

// A number without a step gives null, and the player then has no moves to send for it.
const SingleStep* StepManager::getSingleStep(int stepNo) const {
    const auto found = std::ranges::find(steps, stepNo, &SingleStep::stepNo);
    return found == steps.end() ? nullptr : &*found;
}

// An event's id is its step number; if two share one, the first to arrive is found.
const StepEventInfo* StepManager::getEventInfo(int stepNo) const {
    const auto found = std::ranges::find(events, stepNo, &StepEventInfo::eventId);
    return found == events.end() ? nullptr : &*found;
}

BattleCondition StepManager::parseInit(const SCMD20000Init& hero) {
    return battleUnits::ownHero(hero);
}

// Each move carries the step's one exploration rate. Group 12 going to column 3, row 4 at rate 20
// becomes {MOVE_MON, 12, 20, {3, 4}}; a player's move has the id 0.
SingleStep StepManager::parseStep(const SCMD20000Step& record) {
    SingleStep step{record.a_stepNum.value, {}};
    const int rate = record.d_explor.unsignedValue();
    for (const SCMD20000MonMove& move : record.b_monMove)
        step.moves.push_back({UnitType::MOVE_MON, move.a_id.value, rate, {move.b_x.value, move.c_y.value}});
    for (const SCMD20000Move& move : record.c_playerMove)
        step.moves.push_back({UnitType::ROLE, 0, rate, {move.a_x.value, move.b_y.value}});
    return step;
}

StepEventInfo StepManager::parseEvent(const SCMD20000Event& record) {
    StepEventInfo event{.eventId = record.a_stepNum.value,
                        .eventType = record.b_type.value,
                        .eventKey = record.c_key,
                        .useStep = record.f_useStep.unsignedValue(),
                        .bloods = record.g_bloods};
    // The amount is read as unsigned 16 bits, so a value of -1 counts as 65535.
    for (const SCMD20000Gain& gain : record.d_gain)
        event.gain.push_back({gain.a_type.value, std::uint16_t(gain.b_value.value)});
    for (const SCMD20000Goods& goods : record.e_goods)
        event.goods.push_back({goods.a_goodsCfgId.value, goods.b_num.unsignedValue()});
    return event;
}
