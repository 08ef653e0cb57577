/*
 * Shows the item cards of a boss's drops in a small window. showTip stores the ids before it opens
 * the window, because fill draws from the stored list and a tap on a card opens the comparison for
 * that id.
 */
#include "stages/trial/BossTestDiaoLuoView.h"

#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeMrg.h"

void BossTestDiaoLuoView::init() {
    PopWindow::init();
    setUp({.layout = "bosstest/bossshilian_diaoluo.ui",
           .layer = PopLayer::tips,
           .closesOnVeil = true,
           .closeButton = "_N_btn_close"});
}

void BossTestDiaoLuoView::showTip(std::vector<int> itemIds) {
    items = std::move(itemIds);
    open();
}

void BossTestDiaoLuoView::fill() {
    // Slots count from 1, so the first id goes to _N_icon_bg_1 and _N_icon_item_1. Slots past the
    // end of the list are not touched; BossConstVo::drops gives four ids each time.
    int number = 0;
    for (const int id : items) {
        const std::string frame = "_N_icon_bg_" + std::to_string(++number);
        const std::string picture = "_N_icon_item_" + std::to_string(number);
        const ItemCfg* item = ItemManager::getInstance().get_cfg(id);
        // An id without a config row hides its slot but still uses up the number, so the later
        // items keep their places.
        setShown(frame, item != nullptr);
        setShown(picture, item != nullptr);
        if (item)
            CardFrame(*this, {frame, picture}).showItem(*item);
        bindTouchEvent(frame, {this, [id] { EquipComposeMrg::getInstance().showComparison(id); }});
    }
}
