// The player's last tap. A quick second one in the same place belongs to what was there at the first: on anything that
// has come up since, it counts for nothing.
#pragma once

#include "engine/display/Touch.h"

#include <string>

class LastTap {
public:
    static constexpr double quickSeconds = 1.0 / 3;
    static constexpr double fingertip = 40; // logical pixels

    void set(const Touch& ended, Point place);

    // Whether this touch, which begins at that place, is such a second one.
    bool takesAlong(const Touch& begun, Point at) const;

private:
    // Lists and pages build their controls anew, so one is known by its screen and its way up to there.
    struct Control {
        Control() = default;
        explicit Control(const Touch& touch);
        bool operator==(const Control& other) const;

        WeakRef<DisplayObject> screen;
        std::string way;
    };

    Control control;
    Point place;
    double time = -quickSeconds;
};
