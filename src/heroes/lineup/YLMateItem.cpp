/*
 * Adds to a hero card the lock text of an empty mate slot, and a highlight whose alpha is its
 * strength.
 */
#include "heroes/lineup/YLMateItem.h"

#include "heroes/lineup/YLMateCtrl.h"

namespace {

constexpr double cellWidth = 104, cellHeight = 108;

} // namespace

YLMateItem::YLMateItem()
    : EquipMer({.layout = LAYOUT,
                .card = {"_N_canvas_tab", "_N_bitmap_icon", "_N_canvas_lvbg", "_N_label_lv"},
                .elite = "_N_canvas_jy",
                .career = "_N_canvas_car",
                .careerGround = "_N_canvas_careerbg"},
               std::nullopt, 0) {}

void YLMateItem::onInitView() {
    EquipMer::onInitView();
    highlight = q("_N_bitmap_choose");
    set_choose(0);
}

void YLMateItem::setInfo(std::optional<MercBaseInfo> hero) {
    EquipMer::setInfo(hero);
    // `_pos` must be set before this. The text follows the account level at the time of the call,
    // so an empty slot needs `setInfo` again after a level gain.
    const std::string lock = !hero && _pos > 0 ? YLMateCtrl::getInstance().lockText(_pos) : "";
    setText("_N_label_openLv", lock);
    setShown("_lock", !lock.empty());
}

void YLMateItem::set_choose(double strength) {
    highlight->setAlpha(strength);
}

Point YLMateItem::centre() const {
    return {x() + cellWidth / 2, y() + cellHeight / 2};
}
