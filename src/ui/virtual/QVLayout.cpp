/*
 * Turns an item index into a place and a stretch of content into item indices, both by the same
 * row step of cell height plus gap.
 */
#include "ui/virtual/QVLayout.h"

#include "engine/base/numbers.h"

#include <algorithm>
#include <cmath>

Rect QVLayout::view() const {
    return {0, 0, static_cast<double>(contentWidth()),
            std::trunc(TopSpace + rowsInPage() * rowStep() - RowSpace + BottomSpace)};
}

int QVLayout::contentWidth() const {
    return LeftSpace + Col * ItemWidth + (Col - 1) * ColSpace + RightSpace;
}

// Rounds up to whole rows: 7 items in 3 columns give (7 + 2) / 3 = 3.
int QVLayout::contentHeight(int itemCount) const {
    return TopSpace + rowStep() * ((itemCount + Col - 1) / Col) + BottomSpace;
}

Point QVLayout::placeOf(int index) const {
    return {static_cast<double>(LeftSpace + index % Col * (ItemWidth + ColSpace)),
            static_cast<double>(TopSpace + index / Col * rowStep())};
}

QVLayout::Window QVLayout::expanded(Window visible, int contentHeight) const {
    const double page = rowsInPage() * rowStep();
    return {std::max(0, toInt32(visible.top - page)), std::min(contentHeight, toInt32(visible.bottom + page))};
}

bool QVLayout::reachesInto(Window window, int index) const {
    const double y = placeOf(index).y;
    return y >= window.top - ItemHeight && y <= window.bottom;
}

// One column with a row step of 102: the window 250 to 600 gives first 2 and end 6, which is
// exclusive.
QVLayout::Indices QVLayout::indicesFor(Window window, int itemCount) const {
    const auto indexAt = [this](int y) { return toInt32(static_cast<double>(y) / rowStep() * Col); };
    return {indexAt(window.top), std::min(indexAt(window.bottom) + 1, itemCount)};
}
