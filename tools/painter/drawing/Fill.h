// One colour or a gradient, written as stops: RRGGBB, each with an optional /alpha and @position from 0 to 1.
// A plain value.
#pragma once

#include "drawing/Layer.h"

#include <string>

class Fill {
public:
    enum class Direction { down, across, outwards };

    explicit Fill(const std::string& stops);

    // The gradient runs between two shares of the box, or of the way from its centre to its rim.
    void spread(const Box& box, Direction direction, double from, double to);

    Colour at(int x, int y) const;

    // Keeps the layer's shape and replaces its colours.
    void dye(Layer& layer) const;

private:
    struct Stop {
        Colour colour;
        double position;
    };

    double shareAt(Point point) const;

    std::vector<Stop> stops;
    Box box{0, 0, 1, 1};
    Direction direction = Direction::down;
    double from = 0, to = 1;
};
