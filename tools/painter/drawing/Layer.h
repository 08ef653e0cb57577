// A sheet of paint that lies somewhere on the picture and is clear everywhere else.
// A plain value.
#pragma once

#include "drawing/Area.h"

#include <vector>

// From 0 to 1, already multiplied by alpha.
struct Colour {
    float r = 0, g = 0, b = 0, a = 0;

    Colour operator*(float share) const { return {r * share, g * share, b * share, a * share}; }
    Colour operator+(Colour other) const { return {r + other.r, g + other.g, b + other.b, a + other.a}; }
};

class Layer {
public:
    enum class Mode { over, inside, erase };

    explicit Layer(const Area& area = {});

    const Area& area() const { return area_; }
    Area paintedArea() const;
    Colour& at(int x, int y) { return pixels[indexOf(x, y)]; }
    Colour get(int x, int y) const { return area_.contains(x, y) ? pixels[indexOf(x, y)] : Colour{}; }

    void paint(const Layer& above, Mode mode = Mode::over);
    void fade(float alpha);
    void moveBy(int x, int y) { area_ = area_.moved(x, y); }

    Layer cut(const Area& area) const;
    Layer resized(const Area& area, bool smooth) const;
    // Mirrored by the signs of `mirror`, then turned clockwise.
    Layer turned(Point centre, double degrees, Point mirror) const;

private:
    std::size_t indexOf(int x, int y) const {
        return static_cast<std::size_t>((y - area_.top) * area_.width() + x - area_.left);
    }
    Colour sample(Point point) const;

    Area area_;
    std::vector<Colour> pixels;
};
