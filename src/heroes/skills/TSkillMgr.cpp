/*
 * Joins a plain skill with its talent rows into one list of levels and picks the level asked for.
 * Talent rows are filtered by skill, sorted by level through a map and put after level 0, which is
 * made from the plain skill itself.
 */
#include "heroes/skills/TSkillMgr.h"

#include "core/tables/optionalTable.h"
#include "heroes/skills/SkillMgr.h"

#include <algorithm>

namespace {

TalentSkillVo levelFrom(const TalentSkill& row) {
    TalentSkillVo level{{row.skillId, row.level, row.talentPoint, row.desc}, row.skillCD};
    level.effect1 = row.effectParam;
    level.effect1time = row.holdTime;
    level.buffid = row.buffId;
    level.bufftime = row.buffHoldTime;
    return level;
}

} // namespace

int ExtraSkillVo::cost() const {
    // The sum is done in 64 bits so that the largest `level` can't overflow. With levels 0 to 2,
    // level 1 gives the cost of level 2, and level 2 gives -1.
    const auto next = std::ranges::find(talentSkills, std::int64_t{level} + 1, &TalentSkillVo::level);
    return level == maxLevel() || next == talentSkills.end() ? -1 : next->cost;
}

TSkillMgr::TSkillMgr() : rows([] { return readOptionalTable<TalentSkill>({"talent_skill1.xml", "item"}); }) {}

std::map<int, TalentSkillVo> TSkillMgr::getSkillsBySkillId(int skillId) const {
    std::map<int, TalentSkillVo> levels;
    for (const TalentSkill& row : *rows)
        if (row.skillId == skillId)
            levels[row.level] = levelFrom(row);
    return levels;
}

std::optional<ExtraSkillVo> TSkillMgr::getExtraSkillVo(int id, int level) const {
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(id);
    if (!skill)
        return std::nullopt;

    std::vector<TalentSkillVo> levels{{{.id = id, .des = skill->des}, skill->cd}};
    for (const auto& [number, talent] : getSkillsBySkillId(id)) {
        levels.push_back(talent);
        // A skill of 8 seconds whose level 1 has no cooldown of its own shows 8 there, while a
        // level 2 with 6 keeps 6.
        if (talent.cd <= 0)
            levels.back().cd = skill->cd;
    }
    const auto chosen = std::ranges::find(levels, level, &TalentSkillVo::level);
    if (chosen == levels.end())
        return std::nullopt;
    return ExtraSkillVo{skill, levels, id, level, chosen->cd, chosen->des.empty() ? skill->des : chosen->des};
}
