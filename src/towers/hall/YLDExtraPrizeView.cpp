/*
 * Shows up to three extra prizes from the table row of the player's level. The row is looked up
 * again at each fill, and `showSlot` draws or hides one slot.
 */
#include "towers/hall/YLDExtraPrizeView.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "towers/hall/YingLingDianMgr.h"

void YLDExtraPrizeView::init() {
    PopWindow::init();
    setUp({.layout = "ylhouse/ylhouse_prize_extra.ui", .veil = Veil::light, .closeButton = "_N_btn_lq"});
}

void YLDExtraPrizeView::fill() {
    const YLDExtraPrizeVo* row = YingLingDianMgr::getInstance().getExtraPrize();
    const YLDExtraPrizeVo prize = row ? *row : YLDExtraPrizeVo();
    showSlot(1, prize.goodsId1, prize.goodsNum1);
    showSlot(2, prize.goodsId2, prize.goodsNum2);
    showSlot(3, prize.goodsId3, prize.goodsNum3);
}

void YLDExtraPrizeView::showSlot(int slot, int itemId, int count) {
    const std::string number = std::to_string(slot);
    // An id of 0 marks an unused slot and is not looked up.
    const ItemCfg* item = itemId != 0 ? ItemManager::getInstance().get_cfg(itemId) : nullptr;
    // Visibility is set both ways before the early return, so a refill can hide a slot that held a
    // prize and bring it back later.
    setShown("slot" + number, item != nullptr);
    if (!item)
        return;
    CardFrame(*this, {"_N_canvas_item_bg" + number, "_N_bitmap_icon" + number}).showItem(*item);
    setText("_N_label_itemname" + number, item->name);
    setText("_N_label_value" + number, LanguageConfig::phrase("X{0}", count));
}
