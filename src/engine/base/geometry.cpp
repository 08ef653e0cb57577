/*
 * Compares and combines rectangles by their edges, not their sizes.
 */
#include "engine/base/geometry.h"

#include <algorithm>

bool Rect::contains(Point point) const {
    return point.x >= x && point.x < right() && point.y >= y && point.y < bottom();
}

Rect Rect::intersection(const Rect& other) const {
    const double left = std::max(x, other.x), top = std::max(y, other.y);
    const Rect shared{left, top, std::min(right(), other.right()) - left, std::min(bottom(), other.bottom()) - top};
    // Rectangles that are apart or only touch give the zero rectangle, not a negative size: 0 to
    // 10 and 10 to 15 share a width of 0.
    return shared.empty() ? Rect{} : shared;
}

Rect Rect::united(const Rect& other) const {
    const double left = std::min(x, other.x), top = std::min(y, other.y);
    return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
}
