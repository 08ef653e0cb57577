/*
 * Draws one combo card and opens its members. `comboCardRules` works out the card; this cell keeps
 * the members, padded to one per slot, so that drawing and taps can use the slot number as an
 * index. A tap goes to `YLZiLiaoManager`, which changes the hero of the same detail window.
 */
#include "heroes/detail/YLZiliaoComboItem.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "ui/view/GradeFrame.h"

namespace {

constexpr std::size_t slots = 5;
constexpr int missingText = 1597;
constexpr double emptySlotAlpha = 0.25;

// Slots count from 0, the layout from 1: slot 0 is "_N_item1".
std::string slotName(std::size_t slot) {
    return "_N_item" + std::to_string(slot + 1);
}

void write(TextField& label, const TextSegment& words) {
    label.setText(words.text);
    label.setColor(words.color);
}

} // namespace

void YLZiliaoComboItem::onInitView() {
    // The taps bound below index this vector, so it must have its full size before the first combo
    // arrives.
    members.resize(slots);
    for (std::size_t slot = 0; slot < slots; ++slot) {
        const Control<DisplayObject> group = q(slotName(slot));
        t("_Nl_whd_txt", group)->setText(LanguageConfig::Get(missingText));
        bindTouchEvent(slotName(slot), {this, [this, slot] { openMember(slot); }});
    }
    ItemCell::onInitView();
}

void YLZiliaoComboItem::showItem(const MercComboVo& combo) {
    const ComboCard card = comboCardRules::describe(combo);
    setText("_N_name", combo.name);
    setText("_N_des", combo.des);
    write(*t("_N_effect"), card.effect);
    write(*t("_N_effect2"), card.nextEffect);
    members = card.members;
    // A combo of three gets two default members with a null `kind`, which clear their slots;
    // members beyond the fifth would be dropped.
    members.resize(slots);
    for (std::size_t slot = 0; slot < slots; ++slot)
        showMember(slot);
}

void YLZiliaoComboItem::showMember(std::size_t slot) {
    const ComboMember& member = members[slot];
    const Control<DisplayObject> group = q(slotName(slot));
    group->setAlpha(member.kind ? 1 : emptySlotAlpha);
    GradeFrame(*this, {"_itemTab", "_itemPic"}, group)
        .showPicture(member.kind ? heroPictures::head(member.kind->resId) : "", member.grade);
    // Both a hero outside the line-up and a missing one are grey; the marker below tells them
    // apart.
    q("_itemPic", group)->setGrey(member.state != ComboMember::inLineUp);
    write(*t("_name", group), {member.kind ? member.kind->name : "", Color::StarColor(member.grade)});
    // A default member also has the state `missing`, so without the test for `kind` the marker
    // would appear on empty slots.
    for (const char* marker : {"_N_whd_tab", "_Nl_whd_txt"})
        setShown(q(marker, group), member.kind && member.state == ComboMember::missing);
}

void YLZiliaoComboItem::openMember(std::size_t slot) {
    const ComboMember member = members[slot];
    if (!member.kind)
        return;
    // A `role` id names an actual hero and is looked up by id; otherwise the id is a template's,
    // shown at its first level.
    if (member.opens.type == HeroOrTemplate::role)
        YLZiLiaoManager::getInstance().setCurMecrId(member.opens.id);
    else
        YLZiLiaoManager::getInstance().show_cfg(member.opens.id);
}
