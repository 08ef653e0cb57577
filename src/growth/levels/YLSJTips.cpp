/*
 * Shows the stored reply of the last level-up in a window. fill takes one copy of it and passes it
 * on, so that levels, attributes and skills stem from the same outcome. The hero card carries the
 * old attributes with the gains beside them, while the four skill slots follow the new level.
 */
#include "growth/levels/YLSJTips.h"

#include "core/tables/LanguageConfig.h"
#include "growth/cardEffects.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"

#include <algorithm>

namespace {

constexpr int newSkillText = 1595, closeText = 1596;
constexpr int skillSlots = 4;

// An attribute that goes from 120 to 150 reads +30. The 64-bit parameters keep the subtraction
// from overflowing an int.
std::string gain(std::int64_t before, std::int64_t after) {
    return "+" + std::to_string(after - before);
}

} // namespace

void YLSJTips::init() {
    PopWindow::init();
    setUp({.layout = "yingling/yingling_sj_tip.ui",
           .classes = {std::string(YLMercView::LAYOUT)},
           .layer = PopLayer::tips,
           .style = 0,
           .veil = Veil::night,
           .closeButton = "_btn",
           .closeText = closeText});
}

void YLSJTips::onInitView() {
    card = cardEffects::putCard(*this, "_card");
    card->hideLv();
    for (int index = 0; index < skillSlots; ++index)
        t("_new_txt", skillSlot(index))->setText(LanguageConfig::Get(newSkillText));
}

void YLSJTips::fill() {
    // With no level-up on record a default outcome stands in, so the window can still be filled.
    const SCMD1519 outcome = YLStartManager::getInstance().lastLevelUp.value_or(SCMD1519());
    setText("_lv1", std::to_string(outcome.c_old_lv.value));
    setText("_lv2", std::to_string(outcome.d_new_lv.value));
    showHero(outcome);
    showSkills(outcome);
}

void YLSJTips::showHero(const SCMD1519& outcome) {
    // Only these three attributes are known from before; the other fields keep their defaults. The
    // template set below is already the new one.
    const SCMD1501Info before{.e_maxHp = outcome.i_old_hp, .h_att = outcome.e_old_att, .i_def = outcome.g_old_def};
    card->setCfgInfo(YLStartManager::getInstance().getMercInitCfgVo(outcome.b_new_cfg.value));
    card->setExInfo(&before);
    card->_atkAdd->setText(gain(outcome.e_old_att, outcome.f_new_att));
    card->_defAdd->setText(gain(outcome.g_old_def, outcome.h_new_def));
    card->_hpAdd->setText(gain(outcome.i_old_hp, outcome.j_new_hp));
}

void YLSJTips::showSkills(const SCMD1519& outcome) {
    const MercSkillCfgVo* skills = YLStartManager::getInstance().getSkillVoByMercId(outcome.b_new_cfg.value);
    for (int index = 0; index < skillSlots; ++index) {
        const auto [openLv, skillId] = skills ? skills->skill[index] : MercSkillCfgVo::Slot();
        // A slot that opens at level 20 stays blank at 19 and shows its icon from 20 on. An id of
        // 0 or less means that the slot has no skill.
        const BaseSkillMainVo* skill =
            skillId > 0 && outcome.d_new_lv.value >= openLv ? SkillMgr::getInstance().getSkillMainVo(skillId) : nullptr;
        // The mark needs both a visible skill and its id in the outcome's list, so a blank slot is
        // never marked as new.
        const bool isNew = skill && std::ranges::count(outcome.k_skills, skillId) > 0;
        const auto slot = skillSlot(index);
        bitmap("_pic", slot)->load(skill ? "Assets/SkillIcon/" + std::to_string(skill->icon) + ".png" : "");
        setShown(q("_pic", slot), skill != nullptr);
        setShown(q("_new_txt", slot), isNew);
        setShown(q("_new_tab", slot), isNew);
    }
}

// Layout names count from 1: index 0 is _skill1.
Control<DisplayObject> YLSJTips::skillSlot(int index) const {
    return q("_skill" + std::to_string(index + 1));
}
