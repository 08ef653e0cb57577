/*
 * Draws a combo's coloured pieces as one line, in a `ColorTxt` made from the layout's text field.
 */
#include "summon/codex/heroBook/Tujian2Combo.h"

#include "core/color/ColorTxt.h"

void Tujian2Combo::onInitView() {
    line = make<ColorTxt>(t("_N_des").get(), 0);
    ItemCell::onInitView();
}

void Tujian2Combo::showItem(const std::vector<TextSegment>& pieces) {
    line->setTxtArr(pieces);
    const Control<TextField> room = t("_N_des");
    line->setY(room->y() + (room->height() - line->height()) / 2);
}
