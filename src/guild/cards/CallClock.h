// Keeps the cooldown of the player's call for help in a label: counting down in red, and then green.
// A member of the view that has the label.
#pragma once

#include "ui/widgets/Countdown.h"

class Listening;

class CallClock : public Owner {
public:
    void show(Ref<TextField> target, Listening& on); // from the view's `listen`

private:
    void update();

    Ref<TextField> label;
    Countdown countdown;
};
