/*
 * Builds the strings that the talents show, from table rows, levels and the current VIP level. The
 * one-line texts and the lists of levels share the same pieces, such as cooldown and bonusLine, so
 * a change of format reaches both.
 */
#include "skills/talents/talentTextRules.h"

#include "core/tables/LanguageConfig.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/Talentmanager.h"
#include "vip/VipManager.h"

namespace {

constexpr int placesAndVipText = 1630, placesText = 1631, secondsText = 1633;

std::string levelMark(int level) {
    return LanguageConfig::phrase("LV.{0}", level);
}

// A level's own cooldown wins if it is above 0; otherwise the skill's general one holds.
std::string cooldown(const BaseSkillMainVo& skill, const TalentSkill& level) {
    return std::to_string(toInt32(level.skillCD > 0 ? level.skillCD : skill.cd));
}

} // namespace

std::string talentTextRules::picturePath(int attrColor) {
    return "Assets/GoodsIcon/talent/" + std::to_string(attrColor) + ".png";
}

std::string talentTextRules::percent(double amount) {
    return numberText(amount) + "%";
}

std::string talentTextRules::bonusLine(const TalentAttr& attribute, int level) {
    // Nothing is put between the wording and the amount, so a space has to come with attrState.
    // With a growth of 1.5, level 3 ends in 4.5%.
    return attribute.attrState + percent(talentRules::bonus(attribute, level));
}

// Level 3 with a cooldown of 8 gives the skill's name, then CD:8 with the text for seconds, then
// LV.3/5.
std::string talentTextRules::skillTitle(const BaseSkillMainVo& skill, const TalentSkill& level) {
    return LanguageConfig::phrase("{0}(CD:{1}{2}) LV.{3}/{4}", skill.skillName, cooldown(skill, level),
                                  LanguageConfig::Get(secondsText), level.level, Talents::TOP_SKILL_LEVEL);
}

std::string talentTextRules::trainingPlaces() {
    VipManager& vip = VipManager::getInstance();
    const int running = TalentController::getInstance().getCurrentUpgradeNum();
    const int allowed = vip.getTalentNumById(vip.vipLev());
    // The text with the next level's places needs such a level; when there is none, the shorter
    // text gives just the running and allowed trainings.
    if (const VipLevelVo* next = vip.getNextVipVo(vip.vipLev()))
        return LanguageConfig::substitute(placesAndVipText, running, allowed, next->id, next->talentNum);
    return LanguageConfig::substitute(placesText, running, allowed);
}

std::vector<ShowVo> talentTextRules::levelsOf(const TalentAttr& attribute) {
    std::vector<ShowVo> rows;
    // Starts at 1, because level 0 has no bonus to list.
    for (int level = 1; level <= Talents::TOP_ATTRIBUTE_LEVEL; ++level)
        rows.push_back({levelMark(level), bonusLine(attribute, level),
                        Talentmanager::getInstance().getCDStrByLevel(level), ShowVo::attribute});
    return rows;
}

std::vector<ShowVo> talentTextRules::levelsOf(const BaseSkillMainVo& skill) {
    std::vector<ShowVo> rows;
    // A level without a table row is left out, so the list may have fewer than five rows.
    for (int level = 1; level <= Talents::TOP_SKILL_LEVEL; ++level)
        if (const TalentSkill* row = Talentmanager::getInstance().getTalentSkillVobySkillIdAndLv(skill.id, level))
            rows.push_back({levelMark(level), "(CD:" + cooldown(skill, *row) + ") " + row->desc, {}, ShowVo::skill});
    return rows;
}
