#include "summon/codex/heroBook/Tujian2Combo.h"

#include "core/color/ColorTxt.h"
#include "summon/cards/comboLineText.h"

void Tujian2Combo::onInitView() {
    line = make<ColorTxt>(t("_N_des").get(), 0);
    ItemCell::onInitView();
}

void Tujian2Combo::showItem(const std::vector<TextSegment>& pieces) {
    showComboLine(*line, pieces);
    const Control<TextField> room = t("_N_des");
    line->setY(room->y() + (room->height() - line->height()) / 2);
}
