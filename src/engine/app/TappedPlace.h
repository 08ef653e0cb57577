// Where the last tap was: what lies there now, and since when the player can see it.
#pragma once

#include "engine/app/Press.h"

#include <limits>

class TouchRouter;

class TappedPlace {
public:
    static constexpr double fingertip = 40; // logical pixels

    explicit TappedPlace(const TouchRouter& router) : router(router) {}

    void set(Point place, const PressedControl& tapped);
    void watch(double now); // in each frame

    bool contains(Point at) const;
    double cameUp() const { return cameUp_; }
    bool wasAway() const { return wasAway_; } // what was tapped lies there again, after more than a moment

private:
    static constexpr double never = -std::numeric_limits<double>::infinity();

    PressedControl controlThere() const;

    const TouchRouter& router;
    Point place;
    PressedControl tapped, lying;
    double cameUp_ = never, left = never; // `left` is when the tapped control did
    bool wasAway_ = false;
};
