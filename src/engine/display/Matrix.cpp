/*
 * Maps rectangles, and chains and inverts mappings, where (a, b) and (c, d) are the images of the
 * unit axes.
 */
#include "engine/display/Matrix.h"

#include <algorithm>

Rect Matrix::apply(const Rect& rect) const {
    // Maps one corner and two edges; a negative edge part moves the left or top side. With a = -2,
    // c = 0 and width 10, the box starts 20 left of the mapped corner and is 20 wide.
    const Point origin = apply(Point{rect.x, rect.y});
    const Point across{a * rect.width, b * rect.width}, down{c * rect.height, d * rect.height};
    return {origin.x + std::min(across.x, 0.0) + std::min(down.x, 0.0),
            origin.y + std::min(across.y, 0.0) + std::min(down.y, 0.0), std::abs(across.x) + std::abs(down.x),
            std::abs(across.y) + std::abs(down.y)};
}

Matrix Matrix::then(const Matrix& outer) const {
    const Point origin = outer.apply(Point{tx, ty});
    return {outer.a * a + outer.c * b,
            outer.b * a + outer.d * b,
            outer.a * c + outer.c * d,
            outer.b * c + outer.d * d,
            origin.x,
            origin.y};
}

Matrix Matrix::inverse() const {
    constexpr double farOutside = -1e9;
    const double determinant = a * d - b * c;
    // A scale of 0 ends here, before the divisions below could give infinities or NaN.
    if (determinant == 0)
        return {0, 0, 0, 0, farOutside, farOutside};
    return {d / determinant,
            -b / determinant,
            -c / determinant,
            a / determinant,
            (c * ty - d * tx) / determinant,
            (b * tx - a * ty) / determinant};
}
