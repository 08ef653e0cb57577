/*
 * Arranges a `Scroller`'s cells in a grid and replaces its vertical, clamped scrolling by a drag
 * along the one axis that the policy names. The column and row counts are settled before a build,
 * and the layout derives each cell's place from its index. A drag may pull the grid past its ends;
 * the release then starts a short tween back into range.
 */
#include "ui/lists/GridList.h"

#include "engine/base/numbers.h"
#include "engine/display/Touch.h"
#include "engine/motion/Tween.h"
#include "ui/scroll/GridArgs.h"
#include "ui/scroll/ScrollBar.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double movementThreshold = 2; // for one movement of the finger
constexpr double springSeconds = 0.06;

} // namespace

void GridList::setScrollBarPolicy(std::string_view value) {
    policy = value;
    if (policy == NONE) {
        setShowBar(false);
    } else if (policy == HORIZON) {
        scrollBar->setPosition(0, window().height);
        scrollBar->setHeight(window().width);
        scrollBar->setRotation(ScrollTrack::lyingRotation);
        scrollBar->direct = ScrollBar::HORIZON;
    } else if (policy == VERTICAL) {
        scrollBar->setPosition(window().width - scrollBar->width(), 0);
        scrollBar->setHeight(window().height);
        scrollBar->setRotation(0);
        scrollBar->direct = ScrollBar::VERTICAL;
    }
}

// One column when neither count is given.
int GridList::columns() const {
    // Never below 1, because `layout` divides by it.
    return std::max(colCount != 0 ? colCount : GridArgs::linesFor(dataProvider()->length(), rowCount), 1);
}

void GridList::beforeBuild() {
    // Stored first, since the row count is worked out from it. It is no longer 0, so items added
    // later fill further rows.
    colCount = columns();
    if (rowCount == 0)
        rowCount = GridArgs::linesFor(dataProvider()->length(), colCount);
}

void GridList::layout() {
    itemContainer->setPosition(0, 0);
    const int perRow = columns();
    // With 3 in a row, index 7 lands in column 1 of row 2. A null cell leaves its place empty.
    for (int index = 0; index < std::ssize(activeList); ++index)
        if (const Ref<CellRender>& cell = activeList[index])
            cell->setPosition(index % perRow * (cell->width() + verticalGap),
                              index / perRow * (cell->height() + horizonGap));
    if (policy == VERTICAL || policy == HORIZON)
        scrollBar->setMaxScrollPosition(toInt32(policy == VERTICAL ? itemContainer->height() : itemContainer->width()));
    scrollBar->setScrollValue(0);
}

void GridList::onTouch(const Touch& touch) {
    if (touch.phase == TouchPhase::began)
        moved = false;
    else if (touch.phase == TouchPhase::moved)
        follow(touch);
    else if (touch.phase == TouchPhase::ended && moved)
        springBack();
}

void GridList::follow(const Touch& touch) {
    const Point movement = touch.getMovement(this);
    // Each movement is tested by itself: a finger that creeps 2 or less at a time neither scrolls
    // nor starts a drag.
    if (policy == HORIZON && std::abs(movement.x) > movementThreshold) {
        moved = true;
        movement.x < 0 ? scrollLeft(distanceMoved(touch)) : scrollRight(distanceMoved(touch));
    } else if (policy == VERTICAL && std::abs(movement.y) > movementThreshold) {
        moved = true;
        movement.y < 0 ? scrollUp(distanceMoved(touch)) : scrollDown(distanceMoved(touch));
    }
}

void GridList::springBack() {
    const bool vertical = policy == VERTICAL;
    const double place = vertical ? itemContainer->y() : itemContainer->x();
    const double room = vertical ? window().height - itemContainer->height() : window().width - itemContainer->width();
    // A window 400 high over content 1000 high allows -600 to 0, so -650 returns to -600. Shorter
    // content has positive room, which `min` cuts to 0, so it goes back to the start.
    const double inRange = std::clamp(place, std::min(room, 0.0), 0.0);
    if (inRange != place)
        Tween::to(itemContainer.get(), springSeconds).animate(vertical ? "y" : "x", inRange);
}
