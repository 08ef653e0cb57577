// Where the "put on" or "take off" button of a touched item stands, so that it stays on the page.
// All places are top left corners, in the page's coordinates.
#pragma once

#include "engine/base/geometry.h"

namespace menuPlaces {

inline Point besideCell(Point cell) {
    constexpr double offset = 80, lastX = 550, lastY = 450;
    return {cell.x + offset > lastX ? cell.x - 120 : cell.x + offset,
            cell.y + offset > lastY ? cell.y - 50 : cell.y + offset};
}

inline Point besideSlot(Point slot) {
    constexpr double lastX = 450;
    return {slot.x > lastX ? slot.x - 10 : slot.x + 80, slot.y + 85};
}

} // namespace menuPlaces
