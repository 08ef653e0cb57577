// Rewards as icons in rows of four, the heroes first. It owns the icons and uses them again by position; those that it
// has no entry for are taken off and kept.
#pragma once

#include "engine/display/Sprite.h"
#include "items/cards/IconEntry.h"

class ModuleBaseView;

class IconBar : public Sprite {
public:
    using Entries = std::vector<IconEntry>;

    explicit IconBar(std::size_t perRow = 4) : perRow(perRow) {}

    void showIcons(const Entries& heroes, const Entries& goods);
    void showIcons(const Entries& goods) { showIcons({}, goods); }

    // Both hold even while the icons' layouts are loading.
    double rowWidth() const; // of the first row
    double rowsHeight() const;

private:
    template <class Icon>
    Icon& nextIcon();

    std::size_t perRow, count = 0;
    std::vector<Ref<ModuleBaseView>> icons;
};

// Heroes alone, all in one row.
class MercIconBar : public IconBar {
public:
    MercIconBar() : IconBar(INT32_MAX) {}

    void showMercs(const Entries& heroes) { showIcons(heroes, {}); }
};
