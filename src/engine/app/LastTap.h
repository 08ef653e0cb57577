// The player's last tap. Another in the same place counts for nothing
// - if it is quick, on anything that has come up since: it belongs to what was there at the first;
// - on anything that he can't have seen yet: what has come up only a glance ago. So too what lay below a window that
//   the tap has closed, until a glance after the answer, since nothing else tells him that the tap has counted;
// - if it was under way as the answer came: whoever waits taps on and on in vain, and then once more.
#pragma once

#include "engine/app/TappedPlace.h"
#include "engine/display/Touch.h"

#include <functional>
#include <map>

class LastTap : public Owner {
public:
    static constexpr double quickSeconds = 0.3;
    static constexpr double longestSeconds = 1;     // whoever taps on and on is heard after that
    static constexpr double glanceSeconds = 0.25;   // nobody sees a change and taps in less
    static constexpr double impatientSeconds = 0.8; // at most between two taps of one who waits
    static constexpr double stoppingSeconds = 0.5;  // it takes him, once he can see a change

    explicit LastTap(const TouchRouter& router) : router(router), place(router) {}

    // Whether this touch, which begins at that place, is such a second one. Then a third has to wait as long again.
    bool takesAlong(const Touch& begun, Point at);
    void set(const Touch& ended, Point at);
    void noteAsking(std::function<bool()> isAwaited); // while it is handled
    void noteInVain() { inVain = newest; }
    void watch(double now); // in each frame

    const Press& pressOf(int finger) { return presses[finger]; } // its newest

private:
    static constexpr double never = -std::numeric_limits<double>::infinity();

    Press pressAt(Point at, const Touch& begun) const;
    void onScreenGone(const Event& removal);
    bool isUncovered(const Press& press) const;

    const TouchRouter& router;
    std::map<int, Press> presses;
    Press last;
    TappedPlace place;
    std::vector<WeakRef<DisplayObject>> screens; // the others, as of that tap
    double time = never, lastTaken = never;      // of the tap itself, and of the last that it took along
    double newest = never;                       // any touch's beginning

    std::function<bool()> isAwaited; // what a tap there has asked for
    bool hasAsked = false;           // whether that was the last
    double awaitedUntil = never;
    double inVain = never; // the last tap meanwhile that has asked for nothing
};
