/*
 * Builds the four skill lines of a hero from its template's skill row. Each slot becomes one of
 * four things: an empty line, a locked skill, a skill raised by a talent, or a plain one. The
 * hero's level decides whether it is open, and the extended record whether a talent applies.
 */
#include "heroes/detail/skillLineRules.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"
#include "heroes/skills/TSkillMgr.h"

#include <algorithm>

namespace {

constexpr std::uint32_t nameColor = 0xFFCC00, talentColor = 0xFFFF00;
constexpr int cooldownText = 16, lockedCooldownText = 17, opensText = 18, talentText = 1870;

// Gives only the opening bracket; whatever follows the number comes from the text with the id
// `closingText`.
TextSegment cooldown(double seconds, int closingText) {
    return {"(CD:" + numberText(seconds) + LanguageConfig::Get(closingText), Color::COLOR_GREEN};
}

// Nothing at talent level 0, or for a skill that the record doesn't list.
std::optional<ExtraSkillVo> talentOf(const std::optional<SCMD1501Info>& values, int skillId) {
    const auto isThisSkill = [skillId](const auto& entry) { return entry.a_skillId.value == skillId; };
    // The skill must be in `o_skill` too: a level in `p_skills_level` alone doesn't count.
    if (!values || std::ranges::none_of(values->o_skill, isThisSkill))
        return std::nullopt;
    // Both ways of having no talent end here: no entry for the skill, or one whose level is 0 or
    // less.
    const auto raised = std::ranges::find_if(values->p_skills_level, isThisSkill);
    if (raised == values->p_skills_level.end() || raised->b_level.value <= 0)
        return std::nullopt;
    return TSkillMgr::getInstance().getExtraSkillVo(skillId, raised->b_level.value);
}

SkillLine lineOf(const ShownHero& hero, const MercSkillCfgVo::Slot& slot) {
    // An id of 0 or below marks an unused slot and isn't looked up.
    const BaseSkillMainVo* skill = slot.skillId > 0 ? SkillMgr::getInstance().getSkillMainVo(slot.skillId) : nullptr;
    if (!skill)
        return {};
    const TextSegment name{skill->skillName, nameColor};
    // The opening level itself counts as open: with `openLv` 20, level 19 is locked and level 20
    // is not.
    if (hero.base.mercLv < slot.openLv) {
        const TextSegment opens{LanguageConfig::phrase("({0}{1}", slot.openLv, LanguageConfig::Get(opensText)),
                                Color::COLOR_RED};
        // A locked skill shows its basic cooldown and text, even if the record already lists a
        // talent for it.
        return {{name, cooldown(skill->cd, lockedCooldownText), opens}, skill->des, false};
    }
    // The talent's cooldown and description replace those of the skill, while the name stays the
    // skill's. If there is no talent row for that level, the plain line below is used.
    if (const std::optional<ExtraSkillVo> talent = talentOf(hero.ex, slot.skillId)) {
        const TextSegment mark{LanguageConfig::Get(talentText), talentColor};
        return {{name, cooldown(talent->cd, cooldownText), mark}, talent->des, true};
    }
    return {{name, cooldown(skill->cd, cooldownText)}, skill->des, true};
}

} // namespace

std::array<SkillLine, 4> skillLinesOf(const ShownHero& hero) {
    std::array<SkillLine, 4> lines;
    // The lines keep the order of the slots, so the position of a line is its row on the page. The
    // row must not hold more than four slots, as `transform` doesn't check the end of `lines`.
    // Without a row all four lines stay empty.
    if (const MercSkillCfgVo* skills = YLStartManager::getInstance().getSkillVoByMercId(hero.kind.id))
        std::ranges::transform(skills->skill, lines.begin(), [&](const auto& slot) { return lineOf(hero, slot); });
    return lines;
}
