/*
 * Draws an item as a gift and opens its details, treating an item with a positive `role_cfg` as a
 * hero's card. `heroOf` makes that distinction for both the grade and the elite mark.
 */
#include "recharge/cards/giftFrame.h"

#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeMrg.h"

namespace {

// Null means either an ordinary item or a card whose hero has no row, and callers treat both as an
// ordinary item.
const MercInitCfgVo* heroOf(const ItemCfg& item) {
    return item.role_cfg > 0 ? YLStartManager::getInstance().getMercInitCfgVo(item.role_cfg) : nullptr;
}

} // namespace

int giftFrame::gradeOf(const ItemCfg& item) {
    const MercInitCfgVo* hero = heroOf(item);
    return hero ? hero->star : item.quality;
}

const ItemCfg* giftFrame::show(BaseView& view, AnyControl frame, int itemId) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    const MercInitCfgVo* hero = item ? heroOf(*item) : nullptr;
    CardFrame(view, {"_N_canvas_tab", "_N_bitmap_icon"}, frame)
        .showPicture(item ? item->IconPath() : "", item ? gradeOf(*item) : CardFrame::plainGrade);
    // Set in both cases, so that a frame used again loses the mark of an earlier hero.
    view.q("_N_canvas_jy", frame)->setVisible(hero && hero->rank > 0);
    return item;
}

void giftFrame::openDetails(int itemId) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    if (!item)
        return;
    if (item->role_cfg > 0)
        YLZiLiaoManager::getInstance().show_cfg(item->role_cfg);
    else
        EquipComposeMrg::getInstance().showComparison(itemId);
}
