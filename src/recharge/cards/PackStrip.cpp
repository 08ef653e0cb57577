/*
 * Builds a horizontal strip of gift packs, one cell for each pack. `fillCell` makes a cell with
 * the strip's look and gives it the pack, and `showItem` draws it. The look holds string views, so
 * the texts behind them must outlive the strip and its cells.
 */
#include "recharge/cards/PackStrip.h"

#include "core/color/Color.h"
#include "items/bag/ItemCfg.h"
#include "items/cards/CardFrame.h"
#include "recharge/cards/giftFrame.h"

namespace {

constexpr std::uint32_t unreachedColor = 0xA79F90;

ListSetup setupFor(int height) {
    // Five cells of 106 with four gaps of 2 take up 538 across.
    return {.grid = {.col = 5, .rowSide = height, .colSide = 106, .colGap = 2},
            .direction = ScrollDirection::horizontal,
            .isTween = true,
            .isShowScrollBar = false};
}

} // namespace

void PackCell::showItem(const StripPack& pack) {
    name = "pack" + std::to_string(pack.level);
    const ItemCfg* item = giftFrame::show(*this, this, pack.itemId);
    const int grade = item && pack.isReached ? item->quality : CardFrame::plainGrade;
    // This has to follow `giftFrame::show`, which was given the item's grade whether or not the
    // pack is reached. The later style is what makes an unreached pack plain.
    c("_N_canvas_tab")->setStyle(Color::StarHeadTab(grade));
    t(look.captionLabel)->setText(pack.caption);
    t(look.captionLabel)->setColor(pack.isReached ? Color::StarColor(grade) : unreachedColor);
    setShown(look.chosenMark, pack.isChosen);
}

PackStrip::PackStrip(const PackStripLook& look, Ref<DisplayObject> placeholder)
    : SimpleList(setupFor(look.height), std::move(placeholder)), look(look) {}

Ref<PackCell> PackStrip::fillCell(const StripPack& pack) {
    const auto cell = make<PackCell>(look);
    cell->setData(pack);
    return cell;
}
