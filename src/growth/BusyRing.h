// The ring that turns on a growth page while the server is slow to answer. It goes by itself after two seconds.
// A member of the page.
#pragma once

#include "core/display/EffectSlot.h"
#include "engine/loop/Timer.h"

class BusyRing : public Owner {
public:
    BusyRing(Sprite& page, Point place) : page(page), place(place) {}

    void showAfter(Millis delay);
    void end();

private:
    void show();

    Sprite& page;
    Point place;
    Timer due;
    EffectSlot ring;
};
