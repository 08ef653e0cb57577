#include "summon/share/YingLingCombo.h"

#include "core/color/ColorTxt.h"

namespace {

constexpr int rowsInCell = 2;
constexpr double shrinkStep = 0.9, smallestScale = 0.5;

} // namespace

void YingLingCombo::onInitView() {
    title = make<ColorTxt>(t("_N_text_title1").get());
    line = make<ColorTxt>(t("_N_text_info1").get(), 0);
    line->name = "comboLine";
    ItemCell::onInitView();
}

// A line of many names shrinks until it fits.
void YingLingCombo::showItem(const ComboLine& combo) {
    title->setTxtArr({combo.title});
    double scale = 1;
    do {
        line->setScale(scale);
        line->_maxWidth = t("_N_text_info1")->width() / scale;
        line->setTxtArr(combo.pieces);
        scale *= shrinkStep;
    } while (line->_row > rowsInCell && scale > smallestScale);
}
