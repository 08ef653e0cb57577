// The player's last tap. A quick second one in the same place belongs to what was there at the first: on anything that
// has come up since, it counts for nothing.
#pragma once

#include "engine/display/Touch.h"

#include <map>
#include <string>

class TouchRouter;

class LastTap {
public:
    static constexpr double quickSeconds = 1.0 / 3;
    static constexpr double longestSeconds = 1; // whoever taps on and on is heard after that
    static constexpr double fingertip = 40;     // logical pixels

    explicit LastTap(const TouchRouter& router) : router(router) {}

    // Whether this touch, which begins at that place, is such a second one. Then a third has to wait as long again.
    bool takesAlong(const Touch& begun, Point at);
    void set(const Touch& ended, Point at);

private:
    // Lists and pages build their controls anew, so one is known by its screen and its way up to there.
    struct Control {
        explicit Control(DisplayObject* touched);
        bool operator==(const Control& other) const;

        WeakRef<DisplayObject> screen;
        std::string way;
    };
    using Controls = std::vector<Control>;

    Controls controlsAround(Point at) const;

    const TouchRouter& router;
    std::map<int, Controls> pressed; // by finger: what lay within a fingertip when it came down
    Controls there;
    Point place;
    double time = -longestSeconds, lastTaken = time; // of the tap itself, and of the last that it took along
};
