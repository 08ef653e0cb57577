/*
 * Shows the lit set bonus and the one after it, and opens the pop-up for the tile that was tapped.
 * The level is asked of the team afresh at each update and each tap, so the panel keeps no copy of
 * it.
 */
#include "emblems/setBonus/SetBonusPanel.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

SetBonusPanel::SetBonusPanel(BaseView& page, const SetBonusKind& kind) : page(page), kind(kind) {
    page.q("_N_btn_add")->addEventListener(PushButton::TRIGGERED, {this, [this] { openPopup(currentLevel()); }});
    page.q("_N_btn_next")->addEventListener(PushButton::TRIGGERED, {this, [this] { openPopup(currentLevel() + 1); }});
}

void SetBonusPanel::update() {
    const int current = currentLevel();
    showTile("add", current);
    // At level 0 the next tile always shows 1. At the last level of the table it gets 0 and is
    // hidden.
    showTile("next", current == 0 || kind.table().find(current + 1) ? current + 1 : 0);
}

void SetBonusPanel::showTile(const std::string& tile, int activeLv) {
    page.setShown("_tile_" + tile, activeLv > 0);
    page.setText("_N_label_" + tile + "2", std::to_string(activeLv));
    page.setTextureByName("_N_bitmap_" + tile, kind.icon(activeLv));
}

void SetBonusPanel::openPopup(int activeLv) const {
    if (const SetBonus* bonus = kind.table().find(activeLv))
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(kind.popupKey),
                                   SetBonusProgress{activeLv, kind.ofTeam().all(bonus->level)});
}

int SetBonusPanel::currentLevel() const {
    // `atv` is -1 when nothing is lit; that becomes 0, so the next level is 1.
    return std::max(kind.ofTeam().atv, 0);
}
