/*
 * Converts a hero's talents between the server's entry and one array of nine levels, and derives
 * the next step, the table rows and the prices from it. Slots count from 1 and the array from 0,
 * hence the shifts by one. The attributes lie in front of the skills, which skillSum relies on.
 */
#include "skills/talents/talentRules.h"

#include "core/time/TimeUtil.h"
#include "engine/base/numbers.h"

#include <algorithm>
#include <cmath>
#include <numeric>

Talents Talents::of(const SCMD1544Info& entry) {
    Talents talents{.trainingEnd = entry.d_cd.value, .points = entry.f_talenPoint.unsignedValue()};
    for (const auto& [slot, level] : entry.b_attrList)
        if (isAttribute(slot.value))
            talents.levels[slot.value - 1] = level.value;
    for (const auto& [slot, level] : entry.c_skillList)
        if (isSkill(slot.value))
            talents.levels[slot.value - 1] = level.value;
    return talents;
}

SCMD1544Info Talents::entry(int mercId) const {
    SCMD1544Info made{.a_mercId = mercId, .d_cd = trainingEnd, .f_talenPoint = points};
    for (int slot = 1; slot <= LAST_ATTRIBUTE; ++slot)
        made.b_attrList.push_back({slot, level(slot)});
    for (int slot = FIRST_SKILL; slot <= LAST_SKILL; ++slot)
        made.c_skillList.push_back({slot, level(slot)});
    return made;
}

int Talents::skillSum() const {
    return std::accumulate(levels.begin() + LAST_ATTRIBUTE, levels.end(), 0);
}

// From all zeros, slot 1 rises to 1 and is then above slot 2, so the attributes go on until all
// six have 1. Now 1 is above the skill sum of 0 and a skill is next; with the sum at 1, the
// attributes start towards 2.
TalentStep talentRules::nextStep(const Talents& talents) {
    constexpr int top = Talents::TOP_ATTRIBUTE_LEVEL;
    const int first = talents.level(1);
    if (first > talents.level(nextAttribute(talents)) || (first <= talents.skillSum() && first < top))
        return TalentStep::attribute;
    const bool isComplete = first >= top && talents.skillSum() >= top;
    return isComplete && talents.points != top ? TalentStep::finished : TalentStep::skill;
}

int talentRules::nextAttribute(const Talents& talents) {
    const auto first = talents.levels.begin();
    return static_cast<int>(std::min_element(first, first + Talents::LAST_ATTRIBUTE) - first) + 1;
}

int talentRules::nextSkillLevel(int level) {
    return std::min(level + 1, Talents::TOP_SKILL_LEVEL);
}

int talentRules::upgradeRowLevel(const Talents& talents) {
    // Row 1 also serves a hero whose first attribute is still at 0.
    return std::max(talents.level(1), 1);
}

int talentRules::trainingRowLevel(const Talents& talents) {
    // The row is that of the level being trained for, one above the lowest attribute.
    return talents.level(nextAttribute(talents)) + 1;
}

double talentRules::bonus(const TalentAttr& attribute, int level) {
    // The growth is cut to one decimal before it is multiplied: 1.25 gives 12, so level 3 yields
    // 3.6 and not 3.75.
    return std::trunc(attribute.growValue * 10) * level / 10;
}

double talentRules::successPercent(const TalentXiuLian& row) {
    // A fraction of 0.33333 becomes 3333.3, is rounded to 3333 and ends as 33.33.
    return roundHalfUp(row.showSucessValue * 10'000) / 100;
}

int talentRules::finishPrice(const TalentXiuLian& row, double secondsLeft) {
    // The 1 is added after cutting, so even the last second costs something: at 0.5 a minute, 90
    // seconds come to 0.75 and cost 1, while 120 seconds come to exactly 1 and cost 2.
    return secondsLeft > 0 ? toInt32(std::trunc(row.timeDiscount * secondsLeft / TimeUtil::SECONDS_ONE_MIN) + 1) : 0;
}
