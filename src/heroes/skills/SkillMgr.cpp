/*
 * Answers lookups by id from four tables, each handed over as a function that reads its file when
 * the table is needed. Three lookups point straight into the table rows. Skill effects take a
 * further step: the stored row is converted on first request and kept.
 */
#include "heroes/skills/SkillMgr.h"

#include "core/tables/XMLParser.h"
#include "core/tables/binaryTable.h"
#include "engine/base/findIn.h"

SkillMgr::SkillMgr()
    : skills([] { return readBinaryTable<BaseSkillMainVo>("skillMain.cfg"); }),
      leaderSkills([] { return XMLParser::parseItemToDic(&LeaderSkillVo::id, "leader_skill.xml"); }),
      buffs([] { return XMLParser::parseItemToDic(&SkillBuffInfo::id, "skill_buff.xml"); }),
      storedEffects([] { return readBinaryTable<StoredSkillEffect>("Skill.cfg"); }) {}

const BaseSkillMainVo* SkillMgr::getSkillMainVo(int skillId) const {
    return skills->GetItem(skillId);
}

const LeaderSkillVo* SkillMgr::getLeaderSkillVo(int skillId) const {
    return findIn(*leaderSkills, skillId);
}

const SkillBuffInfo* SkillMgr::getBuffCfg(int id) const {
    return findIn(*buffs, id);
}

const BaseSkillVo* SkillMgr::GetSkillConfig(int id) {
    // An id converted before skips the table. An unknown id is not remembered and ends as null.
    // Later insertions leave earlier pointers valid, since map nodes don't move.
    if (const StoredSkillEffect* stored = effects.contains(id) ? nullptr : storedEffects->GetItem(id))
        effects[id] = stored->converted();
    return findIn(effects, id);
}
