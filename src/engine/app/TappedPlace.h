// Where the last tap was: what lies there now, and since when the player can see it.
#pragma once

#include "engine/app/Press.h"

#include <limits>
#include <optional>

class TouchRouter;

class TappedPlace {
public:
    static constexpr double fingertip = 40; // logical pixels

    explicit TappedPlace(const TouchRouter& router) : router(router) {}

    void set(Point place, const PressedControl& tapped);
    void watch(double now); // in each frame

    bool contains(Point at) const;
    double cameUp() const { return cameUp_; }
    bool wasAway() const { return wasAway_; } // what was tapped has come back, such as a grey button

private:
    PressedControl controlThere() const;

    const TouchRouter& router;
    Point place;
    PressedControl tapped, lying;
    double cameUp_ = -std::numeric_limits<double>::infinity();
    std::optional<double> left; // when the tapped control did
    bool wasAway_ = false;
};
