// Rewards as icons in rows of four. It owns the icons and uses them again by position; those that it has no entry for
// are taken off and kept.
#pragma once

#include "engine/display/Sprite.h"
#include "items/cards/IconEntry.h"

class GoodsIcon;

class IconBar : public Sprite {
public:
    void showIcons(std::vector<IconEntry> goods);
    double rowWidth() const; // of the first row, even while the icons' layout is loading

    void updateView(); // fills the icons again
    void adjustView(); // places them again

private:
    std::vector<IconEntry> entries;
    std::vector<Ref<GoodsIcon>> icons;
};
