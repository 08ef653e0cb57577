/*
 * Answers the battle's calls to the copy screen without drawing: a call becomes a line in `notes`,
 * and the signal that would end its animation is sent before the call returns. Where a hold flag
 * is set, the signal stays out, and the test sends it by `finishMap`, `finishEffect` or a dispatch
 * of its own.
 */
#include "support/CopyScreenDouble.h"

#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"

#include <algorithm>
#include <stdexcept>

void CopyScreenDouble::finishMap() {
    MinorDispatcher::simpleDispatch(SceneEvent::MAP_LOAD_COMPLETE);
    StepHandOut::getInstance().start();
}

void CopyScreenDouble::finishEffect(const std::string& key) {
    // Ids ascend, so of several effects with one key the oldest is finished. It stays in the map
    // until it is removed, and the loop ends with the call, so a handler may alter the map.
    for (const auto& [id, effect] : effects)
        if (effect.key == key)
            return effect.completed();
    throw std::runtime_error("the map shows no effect " + key);
}

CopyScreenDouble::Notes CopyScreenDouble::effectsShown() const {
    Notes keys;
    for (const auto& [id, effect] : effects)
        keys.push_back(effect.key);
    return keys;
}

CopyScreenDouble::Notes CopyScreenDouble::take(std::initializer_list<std::string_view> words) {
    Notes taken = std::exchange(notes, {});
    // Words are matched as prefixes: from "hit 3 40" and "attack 1 2", asking for "hit" gives the
    // first and drops the second for good.
    std::erase_if(taken, [&](const std::string& line) {
        return std::ranges::none_of(words, [&](std::string_view word) { return line.starts_with(word); });
    });
    return taken;
}

void CopyScreenDouble::requestMap() {
    note("map");
    if (!holdsMap)
        finishMap();
}

void CopyScreenDouble::clearCopy() {
    note("clearCopy");
    effects.clear();
}

void CopyScreenDouble::addUnit(int id, int type, const SceneUnit& look, MapCell cell) {
    // The type is noted before the id, the reverse of the parameters.
    note("unit '" + look.key + "'", {type, id, cell.x, cell.y});
}

CopyScreen::Field::EffectId CopyScreenDouble::addEffect(const SceneUnit& look, std::optional<Point>,
                                                        Handler<> completed) {
    const std::string key = look.kind == UnitType::CAIJI ? "collect" : look.key;
    // Ids begin at 1 and are not used again after `clearCopy`.
    const EffectId id = ++lastEffect;
    note("effect " + key);
    effects[id] = {key, completed};
    // A looping effect has no end of its own, so it is never completed here. One that is completed
    // still counts as shown until it is removed.
    if (!holdsEffects && !look.loop)
        completed();
    return id;
}

void CopyScreenDouble::showGain(int type, int num, double raise, Handler<> completed) {
    note("gain", {type, num, int(raise)});
    completed();
}

void CopyScreenDouble::playAttackEffect(int attackerId, int skillId, const std::vector<HitInfo>&) {
    note("attack", {attackerId, skillId});
    if (!holdsSignals)
        MinorDispatcher::simpleDispatch(SceneEvent::END_A_ATTACK);
}

void CopyScreenDouble::playHitEffect(int targetId, int damage, int, bool) {
    note("hit", {targetId, damage});
    if (!holdsSignals)
        MinorDispatcher::simpleDispatch(SceneEvent::END_A_HIT);
}

// The numbers follow the words, parted by spaces: "hit" with 3 and 40 becomes "hit 3 40".
void CopyScreenDouble::note(std::string words, const std::vector<int>& numbers) {
    for (const int number : numbers)
        words += " " + std::to_string(number);
    notes.push_back(std::move(words));
}

void CopyScreenDouble::noteUnits(std::string words, const BattleUnits& units) {
    std::vector<int> ids;
    for (const BattleCondition* unit : units)
        ids.push_back(unit ? unit->battleId : 0);
    note(std::move(words), ids);
}
