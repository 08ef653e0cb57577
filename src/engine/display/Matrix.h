// A mapping of the plane that keeps lines straight: from an object's own coordinates into another space.
// A plain value.
#pragma once

#include "engine/base/geometry.h"

struct Matrix {
    double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    Point apply(Point point) const { return {a * point.x + c * point.y + tx, b * point.x + d * point.y + ty}; }
    Rect apply(const Rect& rect) const; // the smallest upright rectangle around the mapped one

    // This mapping first, then the outer one.
    Matrix then(const Matrix& outer) const;

    // What was scaled to nothing cannot be mapped back: every point then lands far outside.
    Matrix inverse() const;
};
