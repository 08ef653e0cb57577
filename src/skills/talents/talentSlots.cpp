/*
 * Shows a slot when there is a row for it and then fills in title, level and picture; without a
 * row it hides the slot and leaves its contents alone.
 */
#include "skills/talents/talentSlots.h"

#include "skills/talents/talentTextRules.h"

namespace {

// The slots share the same label names, so the labels are looked up within the given slot.
void showWords(BaseView& view, AnyControl slot, const std::string& title, int level) {
    view.t("_N_label_skillname", slot)->setText(title);
    view.t("_N_label_lv", slot)->setText(std::to_string(level));
}

} // namespace

void showAttributeSlot(BaseView& view, std::string_view slotName, const TalentAttr* attribute, int level) {
    view.setShown(slotName, attribute != nullptr);
    if (!attribute)
        return;
    showWords(view, view.q(slotName), attribute->icon, level);
    // The picture follows attrColor, because icon is text and has already gone in as the title.
    view.bitmap("_N_bitmapex_gemon_1", view.q(slotName))->load(talentTextRules::picturePath(attribute->attrColor));
}

void showSkillSlot(BaseView& view, std::string_view slotName, const BaseSkillMainVo* skill, int level) {
    view.setShown(slotName, skill != nullptr);
    if (!skill)
        return;
    showWords(view, view.q(slotName), skill->skillName, level);
    view.bitmap("_N_bitmap_skillicon", view.q(slotName))->load(skill->iconPath());
}
