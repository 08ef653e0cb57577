// Points, boxes and runs of whole pixels.
// Plain values.
#pragma once

#include <algorithm>
#include <cmath>

constexpr double tiny = 1e-6; // takes the place of no length at all where one divides

struct Point {
    double x = 0, y = 0;

    Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    Point operator-(Point other) const { return {x - other.x, y - other.y}; }
    Point operator*(double factor) const { return {x * factor, y * factor}; }
    double dot(Point other) const { return x * other.x + y * other.y; }
    double length() const { return std::sqrt(dot(*this)); }
    // Turns clockwise for positive degrees, as y runs downwards: 0,-1 turned by 90 comes out as
    // 1,0.
    Point turned(double degrees) const;
};

struct Box {
    double x = 0, y = 0, width = 0, height = 0;

    Point centre() const { return {x + width / 2, y + height / 2}; }
};

// Whole pixels; right and bottom lie just outside.
struct Area {
    int left = 0, top = 0, right = 0, bottom = 0;

    static Area around(const Box& box);

    int width() const { return right - left; }
    int height() const { return bottom - top; }
    bool empty() const { return right <= left || bottom <= top; }
    bool contains(int x, int y) const { return x >= left && x < right && y >= top && y < bottom; }
    Box box() const;

    Area grown(int by) const { return {left - by, top - by, right + by, bottom + by}; }
    Area moved(int x, int y) const { return {left + x, top + y, right + x, bottom + y}; }
    Area within(const Area& other) const;
    // The smallest area round both, including any gap between them; an empty one adds nothing.
    Area joined(const Area& other) const;
    bool operator==(const Area&) const = default;

    // Goes row by row from the top and doesn't call `visit` for an empty area.
    void forEach(const auto& visit) const {
        for (int y = top; y < bottom; ++y)
            for (int x = left; x < right; ++x)
                visit(x, y);
    }
};

// Halves go up for negative values too, 2.5 to 3 and -2.5 to -2, so a shift by whole pixels
// doesn't change the rounding. The result has to fit an int.
inline int rounded(double value) {
    return static_cast<int>(std::floor(value + 0.5));
}
