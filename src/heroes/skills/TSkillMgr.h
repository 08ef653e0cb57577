// A skill together with its talent levels, as the hero details show it, and the state of the skill training.
#pragma once

#include "core/tables/Table.h"
#include "heroes/skills/skillRows.h"
#include "net/records/skills.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

#include <map>

namespace SkillEvent {

constexpr std::string_view SKILL_INFO_CHANGE = "SKILL_INFO_CHANGE"; // `TSkillMgr::training`

} // namespace SkillEvent

struct SkillInfo {
    int id = 0, level = 0;
    int cost = 0; // in talent points
    std::string des;
};

struct TalentSkillVo : SkillInfo {
    double cd = 0; // in seconds
    double effect1 = 0, effect1time = 0;
    int buffid = 0;
    double bufftime = 0;
};

// The skill at one of its levels; level 0 is the plain skill.
struct ExtraSkillVo {
    const std::string& name() const { return oriSkill->skillName; }
    int maxLevel() const { return static_cast<int>(talentSkills.size()) - 1; }
    int cost() const; // of the next level; -1 when there is none

    const BaseSkillMainVo* oriSkill = nullptr;
    std::vector<TalentSkillVo> talentSkills; // from level 0 up
    int id = 0, level = 0;
    double cd = 0;   // the level's own, or else the plain skill's
    std::string des; // likewise
};

class TSkillMgr : public Model<TSkillMgr> {
public:
    TSkillMgr();

    const std::vector<TalentSkill>& talentSkills() const { return *rows; } // none where the archive lacks them
    std::map<int, TalentSkillVo> getSkillsBySkillId(int skillId) const;    // by level
    std::optional<ExtraSkillVo> getExtraSkillVo(int id, int level) const;  // nothing for an unknown skill or level

    Told<SCMD1530> training{SkillEvent::SKILL_INFO_CHANGE, 1530};

private:
    Table<std::vector<TalentSkill>> rows;
};
