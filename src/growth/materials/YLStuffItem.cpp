/*
 * Draws a material with its owned count, and explains it on a tap.
 */
#include "growth/materials/YLStuffItem.h"

#include "growth/MaterialId.h"
#include "growth/materials/materialRules.h"
#include "items/cards/CardFrame.h"

namespace {

// The first value tells items from other kinds of material; both the picture and the explanation
// depend on it, as the id alone doesn't tell the kind.
MaterialId idOf(const MercStuff2Vo& row) {
    return {row.type == MercStuff2Vo::ITEM, row.id};
}

} // namespace

void YLStuffItem::onInitView() {
    bindTouchEvent("picture", {this, [this] { idOf(*data().value()).explain(); }});
    ItemCell::onInitView();
}

void YLStuffItem::showItem(const MercStuff2Vo* const& row) {
    name = "material" + std::to_string(row->id);
    CardFrame card(*this, {"_L_tab", "_L_icon", "countTag", "_L_num"});
    idOf(*row).showIn(card);
    card.showBadge(std::to_string(materialRules::ownedOf(*row)));
    setText("_L_des", row->des);
}
