/*
 * Lays reward icons out in a grid and reuses those of the previous call place by place. Each call
 * restarts count at 0, and nextIcon raises it as it fills a place, so both sizes follow from count
 * alone.
 */
#include "items/cards/IconBar.h"

#include "items/cards/GoodsIcon.h"
#include "items/cards/MercIcon.h"

#include <algorithm>

namespace {

constexpr double gap = 2, pitch = RewardCard::side + gap;

double span(std::size_t icons) {
    // Three icons span 3 * 100 - 2 = 298; without the test, none would give -2.
    return icons == 0 ? 0 : icons * pitch - gap;
}

} // namespace

template <class Icon>
Icon& IconBar::nextIcon() {
    icons.resize(std::max(icons.size(), count + 1));
    Ref<ModuleBaseView>& icon = icons[count];
    // The cast also fails on an empty place, which has no old icon to take off.
    if (!dynamic_cast<Icon*>(icon.get()))
        if (const Ref<ModuleBaseView> replaced = std::exchange(icon, make<Icon>()))
            replaced->removeFromParent(true);
    icon->setPosition(count % perRow * pitch, count / perRow * pitch);
    addChild(icon);
    ++count;
    return static_cast<Icon&>(*icon);
}

void IconBar::showIcons(const Entries& heroes, const Entries& goods) {
    count = 0;
    for (const IconEntry& hero : heroes)
        nextIcon<MercIcon>().setMerc(hero);
    for (const IconEntry& item : goods)
        nextIcon<GoodsIcon>().setGoodsInfo(item);
    for (std::size_t spare = count; spare < icons.size(); ++spare) {
        removeChild(icons[spare]);
        icons[spare]->releaseTextures();
    }
}

double IconBar::rowWidth() const {
    return span(std::min(count, perRow));
}

double IconBar::rowsHeight() const {
    // Rounds up: five icons at four a row make two rows, 198 high.
    return span((count + perRow - 1) / perRow);
}
