/*
 * Wraps two of the cell's text fields in ColorTxt and fills them with a combo's title and pieces.
 */
#include "summon/share/YingLingCombo.h"

#include "core/color/ColorTxt.h"

void YingLingCombo::onInitView() {
    title = make<ColorTxt>(t("_N_text_title1").get());
    line = make<ColorTxt>(t("_N_text_info1").get(), 0);
    ItemCell::onInitView();
}

void YingLingCombo::showItem(const ComboLine& combo) {
    title->setTxtArr({combo.title});
    line->setTxtArr(combo.pieces);
}
