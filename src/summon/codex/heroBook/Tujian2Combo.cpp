#include "summon/codex/heroBook/Tujian2Combo.h"

#include "core/color/ColorTxt.h"

namespace {

constexpr int usualSize = 18, crowdedSize = 15, usualRows = 2;

} // namespace

void Tujian2Combo::onInitView() {
    line = make<ColorTxt>(t("_N_des").get(), 0);
    line->name = "comboLine";
    ItemCell::onInitView();
}

void Tujian2Combo::showItem(const std::vector<TextSegment>& pieces) {
    for (const int size : {usualSize, crowdedSize}) {
        line->size = size;
        line->setTxtArr(pieces);
        if (line->_row <= usualRows)
            break;
    }
    const Control<TextField> room = t("_N_des");
    line->setY(room->y() + (room->height() - line->height()) / 2);
}
