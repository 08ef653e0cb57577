// Lights "_N_bitmap_star1" to "_N_bitmap_star4" of a view by what the player has earned on a floor.
#pragma once

#include "races/tower/towerRules.h"
#include "ui/view/BaseView.h"

inline void showFloorStars(BaseView& view, const std::array<towerRules::Star, 4>& stars) {
    for (int number = 1; const towerRules::Star& star : stars)
        view.setTextureByName("_N_bitmap_star" + std::to_string(number++), star.isEarned ? "icon_star1" : "icon_star2");
}
