#include "items/cards/IconBar.h"

#include "items/cards/GoodsIcon.h"

#include <algorithm>

namespace {

constexpr std::size_t perRow = 4;
constexpr double gap = 2, pitch = GoodsIcon::side + gap;

} // namespace

void IconBar::showIcons(std::vector<IconEntry> goods) {
    entries = std::move(goods);
    updateView();
    adjustView();
}

double IconBar::rowWidth() const {
    return entries.empty() ? 0 : std::min(entries.size(), perRow) * pitch - gap;
}

void IconBar::updateView() {
    while (icons.size() < entries.size())
        icons.push_back(make<GoodsIcon>());
    for (std::size_t i = 0; i < icons.size(); ++i) {
        if (i < entries.size()) {
            addChild(icons[i]);
            icons[i]->setGoodsInfo(entries[i]);
        } else {
            removeChild(icons[i]);
            icons[i]->releaseTextures();
        }
    }
}

void IconBar::adjustView() {
    for (std::size_t i = 0; i < icons.size(); ++i)
        icons[i]->setPosition(i % perRow * pitch, i / perRow * pitch);
}
