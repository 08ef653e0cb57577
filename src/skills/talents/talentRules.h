// One hero's talents by slot, and the rules of their training: the next step, the bonus and the prices.
#pragma once

#include "net/records/skills.h"
#include "skills/talents/talentRows.h"

struct Talents {
    static constexpr int LAST_ATTRIBUTE = 6, FIRST_SKILL = 7, LAST_SKILL = 9; // slots count from 1
    static constexpr int TOP_ATTRIBUTE_LEVEL = 10, TOP_SKILL_LEVEL = 5;

    static constexpr bool isAttribute(int slot) { return slot >= 1 && slot <= LAST_ATTRIBUTE; }
    static constexpr bool isSkill(int slot) { return slot >= FIRST_SKILL && slot <= LAST_SKILL; }
    static constexpr int skillNumber(int slot) { return slot - LAST_ATTRIBUTE; } // 1 to 3; 0 is the plain attack

    static Talents of(const SCMD1544Info& entry); // a slot that it lacks has level 0; an unknown one is skipped
    SCMD1544Info entry(int mercId) const;

    int level(int slot) const { return levels.at(slot - 1); }
    int skillSum() const;

    std::array<int, LAST_SKILL> levels{};
    int trainingEnd = 0; // in server seconds; 0 without a training
    int points = 0;      // each pays for a skill upgrade that cannot fail
};

enum class TalentStep { attribute, skill, finished };

namespace talentRules {

constexpr int SCROLL_ITEM = 6353, SPEED_UP_ITEM = 7365;
constexpr int POINT_SLOT_OFFSET = 4; // added to a skill's slot when a talent point pays

// The error notice also carries results: with one code a word, with the other the slot of an attribute that has risen.
constexpr int RESULT_CODE = 4803, ATTRIBUTE_RAISED_CODE = 4804;

// The six attributes rise in turn to a level, then the skills until their sum is that level, and so on.
TalentStep nextStep(const Talents& talents);
int nextAttribute(const Talents& talents); // the first of the lowest slots
int nextSkillLevel(int level);             // the top one stays

// The levels of the training rows that hold a skill upgrade's terms, and the next attribute's time and price.
int upgradeRowLevel(const Talents& talents);
int trainingRowLevel(const Talents& talents);

double bonus(const TalentAttr& attribute, int level);          // in percent
double successPercent(const TalentXiuLian& row);               // to two decimals
int finishPrice(const TalentXiuLian& row, double secondsLeft); // 0 once the time is over

} // namespace talentRules
