// The words and pictures that the talent screen and the preview make of the tables' rows.
#pragma once

#include "heroes/skills/skillRows.h"
#include "skills/talents/talentRows.h"

// One level in the preview.
struct ShowVo {
    enum Type { attribute, skill };
    bool operator==(const ShowVo&) const = default;

    std::string lvStr, desc;
    std::string cdStr; // an attribute's training time
    Type type = attribute;
};

namespace talentTextRules {

std::string picturePath(int attrColor);
std::string percent(double amount);
std::string bonusLine(const TalentAttr& attribute, int level);                  // "Attack +2.1%"
std::string skillTitle(const BaseSkillMainVo& skill, const TalentSkill& level); // "Ember(CD:6s) LV.2/5"
std::string trainingPlaces();                                                   // in use, allowed, and with more VIP

std::vector<ShowVo> levelsOf(const TalentAttr& attribute);
std::vector<ShowVo> levelsOf(const BaseSkillMainVo& skill); // those that it has

} // namespace talentTextRules
