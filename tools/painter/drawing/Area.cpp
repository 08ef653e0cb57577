/*
 * Turns points, converts between exact boxes and whole pixels, and intersects or joins pixel
 * areas, with empty areas handled apart.
 */
#include "drawing/Area.h"

#include <numbers>

Point Point::turned(double degrees) const {
    const double angle = degrees * std::numbers::pi / 180;
    return {x * std::cos(angle) - y * std::sin(angle), x * std::sin(angle) + y * std::cos(angle)};
}

// Rounds outwards, so a box from 1.2 to 3.2 takes the pixels 1 to 3, with right at 4.
Area Area::around(const Box& box) {
    return {rounded(std::floor(box.x)), rounded(std::floor(box.y)), rounded(std::ceil(box.x + box.width)),
            rounded(std::ceil(box.y + box.height))};
}

Box Area::box() const {
    return {1.0 * left, 1.0 * top, 1.0 * width(), 1.0 * height()};
}

Area Area::within(const Area& other) const {
    const Area common{std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
                      std::min(bottom, other.bottom)};
    return common.empty() ? Area{} : common;
}

Area Area::joined(const Area& other) const {
    // An empty area would still pull its corner, often 0,0, into the bounds.
    if (empty() || other.empty())
        return empty() ? other : *this;
    return {std::min(left, other.left), std::min(top, other.top), std::max(right, other.right),
            std::max(bottom, other.bottom)};
}
