// Draws a place of a ranking into the fragment "place-medal". The first three have medals, and 0 is no place.
#pragma once

#include "ui/view/BaseView.h"

inline void showPlace(BaseView& row, int place, std::string_view label, std::string_view medal = "medal") {
    constexpr int lastPlaceWithMedal = 3;
    const std::string number = place > 0 ? std::to_string(place) : "-";
    row.setTextureByName(medal, place > 0 && place <= lastPlaceWithMedal ? "rank_medal" + number : "bg_01");
    row.setText(label, number);
}
