/*
 * Draws an item cell from the `Face` that its subclass returns. Every draw asks for a fresh face
 * and sets picture, badge, tick and name from it, also when they are empty, so nothing of an
 * earlier item stays behind.
 */
#include "treasures/cards/FairyCard.h"

#include "core/color/Color.h"
#include "items/bag/ItemCfg.h"

void FairyCard::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void FairyCard::onInitView() {
    card = CardFrame(*this, {"_N_canvas_tab", "_N_bitmap_icon", "_N_canvas_lvbg", "_N_lv"});
    draw();
}

void FairyCard::draw() {
    // A setter may call this before the layout stands. Nothing is lost, as `onInitView` draws
    // again from the state it left.
    if (!skin())
        return;
    const Face shown = face();
    const bool isFairy = shown.row && shown.row->type_1 == ItemType::FAIRY;
    if (shown.row)
        card.showPicture(shown.row->IconPath(), shown.grade.value_or(shown.row->quality));
    else
        card.showPicture(shown.emptyPicture, CardFrame::plainGrade);
    // A level goes before a count. Without a row the level is ignored, but a count is still shown.
    if (shown.row && shown.level)
        card.showLevel(*shown.level);
    else if (shown.count)
        card.showBadge(std::to_string(*shown.count));
    else
        card.hideBadge();
    setShown("_N_canvas_choose", shown.isTicked);
    setShown("_N_canvas_namebg", isFairy);
    setText("_N_name", isFairy ? shown.row->name : "");
    if (isFairy)
        t("_N_name")->setColor(Color::StarColor(shown.row->quality));
}
