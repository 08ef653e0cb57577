// What a skill, a leader skill or a buff of some id is. Each table is read when first asked for and kept for the run;
// an unknown id gives null.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "skills/tables/StoredSkillEffect.h"
#include "skills/tables/skillRows.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class SkillMgr : public Model<SkillMgr> {
public:
    const BaseSkillMainVo* getSkillMainVo(int skillId);
    const LeaderSkillVo* getLeaderSkillVo(int skillId);
    const SkillBuffInfo* getBuffCfg(int id);
    const BaseSkillVo* GetSkillConfig(int id);

    void InitConfig(); // reads the table of `GetSkillConfig` now
    bool IsConfigInited() const { return storedEffects.has_value(); }

private:
    std::optional<ConfigDictionary<BaseSkillMainVo>> skills;
    std::optional<std::map<int, LeaderSkillVo>> leaderSkills;
    std::optional<std::map<int, SkillBuffInfo>> buffs;
    std::optional<ConfigDictionary<StoredSkillEffect>> storedEffects;
    std::map<int, BaseSkillVo> effects; // those converted so far
};
