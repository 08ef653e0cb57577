// A place that the player has tapped. Another tap there counts on what is new once it has lain there for a glance, and
// on what was there at the first once the server's answer has been there for a reflex. Both take twice as long for
// whoever taps in vain.
#pragma once

#include "engine/app/PressedControl.h"

#include <functional>

class TappedPlace {
public:
    static constexpr double fingertip = 40; // logical pixels
    static constexpr double thumb = 80;     // how far aside its second tap may land, on what has come up meanwhile
    static constexpr double glance = 0.2;   // seconds; nobody sees something new and taps it in less
    static constexpr double reflex = 0.1;   // nor stops a tap that is under way

    TappedPlace(int tap, Point place, const PressedControl& tapped, double now);

    bool isNear(Point at, const PressedControl& control) const;
    bool takes(const PressedControl& control, double now); // whether a tap counts that begins now

    void await(std::function<bool()> isDue) { isAnswerDue = std::move(isDue); }
    void noteAnswer(double now);
    void noteShown() { isShown = true; } // what the tap has done, so there is nothing to wait for
    bool isAwaiting() const { return !isShown && isAnswerDue && isAnswerDue(); }

    void watch(const PressedControl& lies, double now); // in each frame

    const int tap;
    const Point place;
    const double time;

private:
    bool wasThere(const PressedControl& control) const { return control == tapped || control.liesBelow(tapped); }

    PressedControl tapped, lying;
    double since; // it lies there, or shows the answer
    std::function<bool()> isAnswerDue;
    bool isShown = false, isImpatient = false;
};
