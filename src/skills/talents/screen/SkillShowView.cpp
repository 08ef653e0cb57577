/*
 * Fills three slots from a hero's talents and keeps one pick among them. TalentPage's update calls
 * showHero, which rebuilds the slots and decides whether the earlier pick may stand; a tap goes to
 * onSlotTapped, which either opens the preview or makes the pick. The pick is spread over
 * Talentmanager's isSkillItemSelect, TalentController's skillIndex and the frame in the layout, so
 * the flag and the frame have to change together.
 */
#include "skills/talents/screen/SkillShowView.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"
#include "skills/talents/TalentController.h"
#include "skills/talents/sharedTexts.h"
#include "skills/talents/talentActions.h"
#include "skills/talents/talentSlots.h"
#include "skills/talents/talentTextRules.h"

namespace {

constexpr std::string_view pickFrame = "_N_bitmap_choose";

} // namespace

void SkillShowView::onInitView() {
    bindTouchEvent("_N_btn_sjview", {this, [] {
                                         if (talentActions::hasPickedSkillOrSays())
                                             openPreview(false);
                                     }});
    TalentPage::onInitView();
}

void SkillShowView::showHero(const MercBaseInfo& hero, const Talents& talents) {
    const auto before = slots;
    setText("_N_label_tfnum_2", std::to_string(talents.points));
    const MercSkillCfgVo* skills = YLStartManager::getInstance().getSkillVoByMercId(hero.mercCfgId);
    for (int slot = Talents::FIRST_SKILL; slot <= Talents::LAST_SKILL; ++slot) {
        const int number = Talents::skillNumber(slot);
        const int skillId = skills ? skills->skill[number].skillId : 0;
        slots[number - 1] = {skillId, slot, talents.level(slot)};
        showSkillSlot(*this, slotName(number), SkillMgr::getInstance().getSkillMainVo(skillId), talents.level(slot));
    }
    // The exchange stands first so that heroId is renewed on every call; behind the comparison it
    // would be skipped whenever a level differs.
    const bool isSame = std::exchange(heroId, hero.mercId) == hero.mercId &&
                        std::ranges::equal(slots, before, {}, &TalentSkillSlot::lv, &TalentSkillSlot::lv);
    if (!isSame || !Talentmanager::getInstance().isSkillItemSelect)
        clearPick();
}

void SkillShowView::onSlotTapped(int index) {
    Talentmanager& choices = Talentmanager::getInstance();
    const TalentSkillSlot& slot = slots[index - 1];
    choices.skillObj = slot;
    if (choices.isAttrShow())
        return openPreview(false);
    // The old pick goes first: its frame would stay beside the new one, and its text would stay if
    // describeNextLevel finds no row. clearPick also lowers isSkillItemSelect, so the flag has to
    // be raised after it.
    clearPick();
    show(q(pickFrame, q(slotName(index))));
    choices.isSkillItemSelect = true;
    TalentController::getInstance().skillIndex = slot.skillIndex;
    describeNextLevel(slot);
}

void SkillShowView::clearPick() {
    hideLike(pickFrame);
    t("_N_label_skillname", q("picked"))->setText(LanguageConfig::Get(pickSkillText));
    setText("_N_label_skillinfo", {});
    Talentmanager::getInstance().isSkillItemSelect = false;
}

// At level 2 this describes level 3; at the top level 5 nextSkillLevel stays at 5, so that level's
// own row is described.
void SkillShowView::describeNextLevel(const TalentSkillSlot& slot) {
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(slot.skillId);
    const TalentSkill* next =
        Talentmanager::getInstance().getTalentSkillVobySkillIdAndLv(slot.skillId, talentRules::nextSkillLevel(slot.lv));
    if (!skill || !next)
        return;
    t("_N_label_skillname", q("picked"))->setText(talentTextRules::skillTitle(*skill, *next));
    setText("_N_label_skillinfo", next->desc);
}
