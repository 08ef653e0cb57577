/*
 * Draws a stack from _vo and its table row, with the count in the badge and, for runes, a level
 * picture whose path ComposePage's slots also take from levelPicture().
 */
#include "emblems/cards/GemItem.h"

#include "items/bag/ItemManager.h"

std::string GemItem::levelPicture(const ItemCfg* row) {
    if (!row || row->type_1 != ItemType::RUNE)
        return {};
    return "Assets/GoodsIcon/Rune_lv/" + std::to_string(row->level) + ".png";
}

void GemItem::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void GemItem::onInitView() {
    card = CardFrame(*this, {"_tab", "_head", "_lv_bg", "_lv"});
    // draw() never touches these controls, so hiding them once is enough.
    hide("_N_bitmap_star", "_new", "_new_bg", "_gou");
    draw();
}

void GemItem::setInfo(ItemRef item) {
    _vo = std::move(item);
    if (skin())
        draw();
}

void GemItem::draw() {
    const ItemCfg* row = _vo ? ItemManager::getInstance().get_cfg(_vo->cfg_id) : nullptr;
    name = "goods" + std::to_string(row ? row->id : 0);
    bitmap("_N_pic_lv")->load(levelPicture(row));
    // Clears what an earlier stack may have left in the cell.
    if (!row) {
        card.hideBadge();
        return card.showPicture({}, CardFrame::plainGrade);
    }
    card.showBadge(std::to_string(_vo->stack_num));
    card.showItem(*row);
}
