// Tells a tap from a hold. A press counts a tick at once and one every 100 ms, and is a hold from its third tick on.
// A frame that takes long counts one tick at most, for the finger may have risen meanwhile.
// A member of the view whose controls can be held:
//
//     if (event.touch(TouchPhase::began))
//         press.begin({this, &Bar::showInfo});
//     else if (const Touch* touch = event.touch(TouchPhase::ended); touch && press.end(*touch) == LongPress::tap)
//         pick();
#pragma once

#include "engine/loop/Timer.h"

struct Touch;

class LongPress : public Owner {
public:
    enum Kind { none, tap, hold };

    void begin(Handler<> held = {}); // replaces a press under way; `held` comes when it turns into a hold
    Kind end(const Touch& touch);    // none without a press, or when the touch was lost
    void cancel();

    bool isHeld() const { return kind == hold; }

private:
    Kind kind = none;
    int ticks = 0;
    Timer nextTick;
};
