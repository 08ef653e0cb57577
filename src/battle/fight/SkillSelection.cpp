/*
 * Collects one pick for each living hero. The number of picks made is also the index of the hero
 * whose turn it is, so every pick moves the turn on, and asking for a slot after the last one
 * makes at() throw.
 */
#include "battle/fight/SkillSelection.h"

#include "battle/fight/BattleConditionMgr.h"
#include "heroes/skills/SkillMgr.h"

SkillSelection::SkillSelection(const BattleUnits& team) {
    for (const BattleCondition* hero : team)
        if (hero && hero->isAlive())
            heroes.push_back(*hero);
}

SkillSelection::Slot SkillSelection::slot(int number) const {
    const std::vector<int>& skills = heroes.at(picks.size()).skills;
    // Slot numbers start at 1 and the list at 0. A number outside the hero's skills gives id 0,
    // which counts as empty.
    const int skillId = number >= 1 && number <= std::ssize(skills) ? skills[std::size_t(number - 1)] : 0;
    if (skillId == 0 || !SkillMgr::getInstance().getSkillMainVo(skillId))
        return {};
    if (number == ULTIMATE_SLOT)
        return {isAngerFull && !hasSelectAoyi ? Slot::free : Slot::lacksAnger, skillId};
    if (const int rounds = BattleConditionMgr::getInstance().getSkillCD(heroId(), number); rounds > 0)
        return {Slot::resting, skillId, rounds};
    return {number == BIG_SLOT && hasSelectBig ? Slot::taken : Slot::free, skillId};
}

int SkillSelection::highestFreeSlot() const {
    int number = SLOTS;
    while (number > 0 && slot(number).state != Slot::free)
        --number;
    return number;
}

void SkillSelection::pick(int number) {
    // The slot is read before the push, which passes the turn on. Number 0 yields skill id 0, an
    // order without a skill.
    picks.push_back({heroId(), slot(number).skillId});
    hasSelectBig |= number == BIG_SLOT;
    hasSelectAoyi |= number == ULTIMATE_SLOT;
}
