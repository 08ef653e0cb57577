/*
 * Binds the five slot groups of a layout and redraws them from the seats that the subclass
 * supplies. `drawSlot` notes in `cappedAt` the level of a hero who has reached the cap, and
 * `blick` goes by that note without asking the roster, so the pulse follows the last `updateInfo`.
 */
#include "heroes/cards/TeamStrip.h"

#include "core/assets/heroPictures.h"
#include "core/color/Color.h"
#include "heroes/cards/heroMarks.h"
#include "heroes/picker/YLSelectCtrl.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

bool isInActiveCombo(int mainId) {
    return std::ranges::any_of(YLStartManager::getInstance().getCurrentCombo(), [mainId](const MercComboVo* combo) {
        return std::ranges::count(combo->role_arr, mainId) > 0;
    });
}

} // namespace

void TeamStrip::onInitView() {
    for (int slot = 1; slot <= slotCount; ++slot) {
        const Control<Sprite> group = container(slotName(slot));
        // The level is looked up within its own group, as the five groups use the same control
        // names.
        slots.push_back({group, t("_lv", group), std::nullopt});
        bindTouchEvent(group->name, {this, [this, slot] { openPicker(slot); }});
    }
    updateInfo();
}

void TeamStrip::updateInfo() {
    // Before the layout is built there is nothing to draw; `onInitView` ends with an update that
    // catches up.
    if (slots.empty())
        return;
    const Seats seated = seats();
    // The arrays count from 0 and the hooks from 1, so `slots[0]` is reported as slot 1.
    for (int index = 0; index < slotCount; ++index)
        onSlotDrawn(index + 1, !drawSlot(slots[index], seated[index]));
}

bool TeamStrip::drawSlot(Slot& slot, const std::optional<MercBaseInfo>& hero) {
    YLStartManager& roster = YLStartManager::getInstance();
    // A hero whose template is not found is treated as an empty slot from here on.
    const MercInitCfgVo* kind = hero ? roster.getMercInitCfgVo(hero->mercCfgId) : nullptr;
    const Control<BitmapEx> head = bitmap("_head", slot.group);
    const Control<Canvas> rank = c("_jy", slot.group), advance = c("_up", slot.group);

    setShown(head, kind != nullptr);
    setShown(advance, kind != nullptr);
    setShown(rank, kind && kind->rank > 0);
    setShown(q("_add", slot.group), !kind);
    // With plain marks the combo sign stays hidden and the class is drawn as 0, even for a seated
    // hero.
    const bool isMarked = kind && marks == Marks::classAndCombo;
    setShown(q("_combo", slot.group), isMarked && isInActiveCombo(kind->mainId));
    heroMarks::showClass(*c("_N_canvas_car", slot.group), isMarked ? kind->zhuanzhi : 0);
    c("_tab", slot.group)->setStyle(Color::StarHeadTab(kind ? kind->star : 1));
    slot.level->setText(std::to_string(kind ? hero->mercLv : 0));
    // Cleared before the early return, or a slot that has been emptied would go on pulsing with
    // the old level.
    slot.cappedAt.reset();
    if (!kind)
        return false;

    head->load(heroPictures::head(kind->resId));
    rank->setStyle(Color::rankStytle(kind->rank));
    advance->setStyle(Color::getAdvanDown(hero->advanLv));
    // At a limit of 30, level 30 is noted and level 29 is not.
    if (hero->mercLv >= roster.getLvLimit(*hero))
        slot.cappedAt = hero->mercLv;
    return true;
}

void TeamStrip::blick(double a, bool phase) {
    for (const Slot& slot : slots) {
        // Slots without a cap are set back to full alpha and white on every call, which clears the
        // traces of an earlier pulse. Their text is left as `drawSlot` wrote it; a slot capped at
        // 30 alternates between "max" and "30".
        slot.level->setAlpha(slot.cappedAt ? a : 1);
        slot.level->setColor(slot.cappedAt && phase ? Color::COLOR_GREEN : Color::COLOR_WHITE);
        if (slot.cappedAt)
            slot.level->setText(phase ? "max" : std::to_string(*slot.cappedAt));
    }
}

void TeamStrip::openPicker(int slot) const {
    YLSelectCtrl::openPicker(pickerMode(slot));
}

std::string TeamStrip::slotName(int slot) {
    return "_mer" + std::to_string(slot);
}
