/*
 * Looks up skill rows by id in tables that are loaded on demand, each in its own optional member.
 */
#include "skills/tables/SkillMgr.h"

#include "core/tables/XMLParser.h"
#include "core/tables/lazyRow.h"
#include "engine/base/findIn.h"

const BaseSkillMainVo* SkillMgr::getSkillMainVo(int skillId) {
    return lazyRow(skills, "skillMain.cfg", skillId);
}

const LeaderSkillVo* SkillMgr::getLeaderSkillVo(int skillId) {
    if (!leaderSkills)
        leaderSkills = XMLParser::parseItemToDic(&LeaderSkillVo::id, "leader_skill.xml");
    return findIn(*leaderSkills, skillId);
}

const SkillBuffInfo* SkillMgr::getBuffCfg(int id) {
    if (!buffs)
        buffs = XMLParser::parseItemToDic(&SkillBuffInfo::id, "skill_buff.xml");
    return findIn(*buffs, id);
}

void SkillMgr::InitConfig() {
    lazyTable(storedEffects, "Skill.cfg");
}

const BaseSkillVo* SkillMgr::GetSkillConfig(int id) {
    InitConfig();
    // A stored row is converted once and then served from `effects`. An unknown id adds no entry,
    // because the assignment runs only for a row that was found.
    if (const StoredSkillEffect* stored = effects.contains(id) ? nullptr : storedEffects->GetItem(id))
        effects[id] = stored->converted();
    return findIn(effects, id);
}
