// Tells a tap from a hold, which is a press of 200 ms. It looks once a frame, after the fingers that have risen, so a
// short press is a tap however late the frames come.
// A member of the view whose controls can be held:
//
//     if (event.touch(TouchPhase::began))
//         press.begin({this, &Bar::showInfo});
//     else if (const Touch* touch = event.touch(TouchPhase::ended); touch && press.end(*touch) == LongPress::tap)
//         pick();
#pragma once

#include "engine/base/Handler.h"
#include "engine/loop/Clock.h"
#include "engine/motion/Animatable.h"

struct Touch;

class LongPress : public Owner, public Animatable {
public:
    enum Kind { none, tap, hold };

    void begin(Handler<> held = {}); // replaces a press under way; `held` comes when it turns into a hold
    Kind end(const Touch& touch);    // none without a press, or when the touch was lost
    void cancel();

    bool isHeld() const { return kind == hold; }

    void advanceTime(double seconds) override;

private:
    Kind kind = none;
    Millis began = 0;
    Handler<> held;
};
