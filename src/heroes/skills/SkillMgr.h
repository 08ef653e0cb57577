// What a skill, a leader skill or a buff of some id is. An unknown id gives null.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "core/tables/Table.h"
#include "heroes/skills/StoredSkillEffect.h"
#include "heroes/skills/skillRows.h"
#include "ui/mvc/MGManager.h"

#include <map>

class SkillMgr : public Model<SkillMgr> {
public:
    SkillMgr();

    const BaseSkillMainVo* getSkillMainVo(int skillId) const;
    const LeaderSkillVo* getLeaderSkillVo(int skillId) const;
    const SkillBuffInfo* getBuffCfg(int id) const;
    const BaseSkillVo* GetSkillConfig(int id);

    void InitConfig() const { *storedEffects; } // reads the table of `GetSkillConfig` now
    bool IsConfigInited() const { return storedEffects.isRead(); }

private:
    Table<ConfigDictionary<BaseSkillMainVo>> skills;
    Table<std::map<int, LeaderSkillVo>> leaderSkills;
    Table<std::map<int, SkillBuffInfo>> buffs;
    Table<ConfigDictionary<StoredSkillEffect>> storedEffects;
    std::map<int, BaseSkillVo> effects; // those converted so far
};
