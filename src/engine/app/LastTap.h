// The player's last tap. A quick second one in the same place belongs to what was there at the first: on anything that
// has come up since, it counts for nothing.
#pragma once

#include "engine/app/Press.h"
#include "engine/display/Touch.h"

#include <map>

class TouchRouter;

class LastTap : public Owner {
public:
    static constexpr double quickSeconds = 1.0 / 3;
    static constexpr double longestSeconds = 1; // whoever taps on and on is heard after that
    static constexpr double fingertip = 40;     // logical pixels

    explicit LastTap(const TouchRouter& router) : router(router) {}

    // Whether this touch, which begins at that place, is such a second one. Then a third has to wait as long again.
    bool takesAlong(const Touch& begun, Point at);
    void set(const Touch& ended, Point at);

    const Press& pressOf(int finger) { return presses[finger]; } // its newest

private:
    Press pressAt(Point at, DisplayObject* touched) const;
    void onScreenGone(const Event& removal);

    const TouchRouter& router;
    std::map<int, Press> presses;
    Press last;
    Point place;
    double time = -longestSeconds, lastTaken = time; // of the tap itself, and of the last that it took along
};
