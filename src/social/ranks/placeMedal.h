// Draws a row's place into the fragment "rank-place": the first three on their medals.
#pragma once

#include "ui/view/BaseView.h"

inline void showPlace(BaseView& row, int place) {
    constexpr int lastPlaceWithMedal = 3;
    const std::string number = std::to_string(place);
    row.name = "place" + number;
    row.setTextureByName("medal", place > 0 && place <= lastPlaceWithMedal ? "rank_medal" + number : "bg_01");
    row.t("_L_label_rank")->setAutoScale(true);
    row.setText("_L_label_rank", number);
}
