/*
 * Draws one prize cell: icon, count, and the name in the colour of the item's quality. A prize
 * whose item is not in the item table hides its box.
 */
#include "towers/hall/YLGoodsItem.h"

#include "core/color/Color.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeMrg.h"

void YLGoodsItem::onInitView() {
    // The id is read from `data()` at the tap and not at binding, so the tap follows the prize the
    // cell holds by then.
    bindTouchEvent("prize", {this, [this] { EquipComposeMrg::getInstance().showComparison(data()->a_goodsId); }});
    ItemCell::onInitView();
}

void YLGoodsItem::showItem(const SCMD4901GoodsInfo& prize) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(prize.a_goodsId);
    setShown("prize", item != nullptr);
    if (!item)
        return;
    CardFrame card(*this, {"_N_canvas_iconbg", "_N_bitmap_icon", "countTag", "_N_label_bg"});
    card.showItem(*item);
    card.showBadge(std::to_string(prize.b_goodsNum));
    setText("_N_label_itemname", item->name);
    t("_N_label_itemname")->setColor(Color::StarColor(item->quality));
}
