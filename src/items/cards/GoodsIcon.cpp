/*
 * Draws an item's picture, frame and amount from a stored entry. The entry may come before the
 * layout: setGoodsInfo then just keeps it, and onInitView draws it later. An unknown id gives an
 * empty picture and the frame of quality 1.
 */
#include "items/cards/GoodsIcon.h"

#include "core/color/Color.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"

#include <algorithm>

namespace {

constexpr double amountMargin = 6;

} // namespace

void GoodsIcon::init() {
    ModuleBaseView::init();
    setUiRPath("common/commonGoods.ui");
}

void GoodsIcon::onInitView() {
    picture = bitmap("_N_bitmapex_goods");
    t("_N_label_num")->setAutoScale(true);
    bindTouchEvent("_N_canvas_goodframe", {this, &GoodsIcon::onTap});
    showEntry();
}

void GoodsIcon::setGoodsInfo(const IconEntry& value) {
    entry = value;
    // Set in onInitView, so it also tells whether the controls can be drawn on.
    if (picture)
        showEntry();
}

void GoodsIcon::showEntry() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(entry.id);
    picture->loadFitted(item ? item->IconPath() : "");
    c("_N_canvas_goodframe")->setStyle(Color::StarHeadTab(item ? item->quality : 1));
    showAmount();
}

// The dark backing keeps its right edge and is as wide as the amount needs.
void GoodsIcon::showAmount() {
    const auto label = t("_N_label_num");
    label->setText(entry.num == 0 ? "" : "X" + std::to_string(entry.num));
    const auto backing = c("_N_canvas_black");
    backing->setVisible(entry.num != 0);
    if (entry.num == 0)
        return;
    const double right = label->x() + label->width() + amountMargin;
    // With a label at 10, 80 wide, and text 30 wide, the right edge is 96, the width 42 and the
    // left edge 54.
    backing->setWidth(std::min(label->textWidth(), label->width()) + 2 * amountMargin);
    backing->setX(right - backing->width());
}

void GoodsIcon::onTap() {
    EquipComposeMrg::getInstance().showComparison(entry.id);
}
