/*
 * Answers from one constant table how a copy type is entered and ended. A type without a row, such
 * as ARENA, gets the defaults of CopyRule.
 */
#include "battle/run/copyRules.h"

#include "battle/run/SceneType.h"

#include <utility>

namespace {

constexpr int lastBeginnerLevel = 4;

// Fields that a row leaves out keep their defaults, so GEMCOPY asks for its script, needs no
// energy and ends with the plain result.
constexpr std::pair<int, CopyRule> rules[] = {
    {SceneType::COPY, {.asksForScript = true, .needsEnergy = true}},
    {SceneType::BOSS_TEST, {.asksForScript = true}},
    {SceneType::STORY, {.asksForScript = true, .end = RunEnd::leaveScreen}},
    {SceneType::PVP, {.end = RunEnd::featureResultAtOnce}},
    {SceneType::BOSS_ATTACK, {.end = RunEnd::featureResult, .endsUnseen = true}},
    {SceneType::WORLD_BOSS, {.end = RunEnd::featureResult, .endsUnseen = true}},
    {SceneType::YAOSHI, {.asksForScript = true, .needsEnergy = true}},
    {SceneType::GEMCOPY, {.asksForScript = true}},
    {SceneType::HZCOPY, {.asksForScript = true}},
    {SceneType::GUILD_BATTLE, {.endsUnseen = true}},
    {SceneType::FALSE_BATTLE, {.asksForScript = true, .end = RunEnd::introduction}},
    {SceneType::GUILD_BOSS, {.end = RunEnd::featureResult, .endsUnseen = true}},
    {SceneType::CAVE, {.end = RunEnd::caveFinish}},
    {SceneType::MYS, {.end = RunEnd::hideScreen}},
};

} // namespace

CopyRule copyRule(int copyType) {
    for (const auto& [type, rule] : rules)
        if (type == copyType)
            return rule;
    return {};
}

// An ordinary stage is shown as BOSS_TEST at level 4 and as itself at level 5. Asking copyRule
// with the shown type would lose the energy need.
int shownCopyType(int copyType, int playerLevel) {
    return copyType == SceneType::COPY && playerLevel <= lastBeginnerLevel ? SceneType::BOSS_TEST : copyType;
}
