// What lies under a finger. Lists and pages build their controls anew, so one is known by its screen and its way up to
// there. A screen that comes up once more is another.
#pragma once

#include "engine/display/DisplayObject.h"

class PressedControl {
public:
    explicit PressedControl(DisplayObject* touched = nullptr);
    bool operator==(const PressedControl& other) const;

    bool isSameCell(const PressedControl& other) const; // those of a list are equal, each in a place of its own
    bool hearsNothing() const { return way.empty(); }   // as the busy indicator, and an empty place
    bool isUnseen() const { return isUnseen_; }         // a window fades in under a veil that can't be seen itself

    // Whether its screen was there already when the other's came up.
    bool liesBelow(const PressedControl& other) const { return screen < other.screen; }

private:
    std::int64_t screen = 0;
    std::string way;
    Rect area;
    bool isUnseen_ = false;
};
