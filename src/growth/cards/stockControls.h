// The part of a list's row that tells how many fragments there are, with the button that composes them or the note
// that they are too few.
#pragma once

#include "items/materials/fragmentRules.h"
#include "ui/view/BaseView.h"

inline void showStock(BaseView& row, const FragmentStock& stock) {
    row.setText("_L_num", stock.text());
    row.t("_L_num")->setColor(stock.color());
    row.setShown("_L_btn", stock.isComplete());
    row.setShown("_L_red", !stock.isComplete());
    row.setShown("_L_red_txt", !stock.isComplete());
    row.c("row")->setStyle(stock.isComplete() ? "RowGold" : "Row");
}
