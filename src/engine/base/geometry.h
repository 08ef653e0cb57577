// Points and upright rectangles, as plain values. y grows downwards.
#pragma once

struct Point {
    double x = 0, y = 0;

    bool operator==(const Point&) const = default;
};

struct Rect {
    double x = 0, y = 0, width = 0, height = 0;

    double right() const { return x + width; }
    double bottom() const { return y + height; }
    Point center() const { return {x + width / 2, y + height / 2}; }
    bool empty() const { return width <= 0 || height <= 0; }

    bool contains(Point point) const; // the right and the bottom edge lie outside
    bool intersects(const Rect& other) const { return !intersection(other).empty(); }
    Rect intersection(const Rect& other) const;
    Rect united(const Rect& other) const;
    Rect inflated(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }

    bool operator==(const Rect&) const = default;
};
