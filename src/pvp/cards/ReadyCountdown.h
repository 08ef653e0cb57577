// The seconds until a room's fight, as "(7)" in a label. Unlike a `Countdown` it goes on while a battle covers the
// page. A member of the view that has the label.
#pragma once

#include "engine/loop/Timer.h"

class TextField;

class ReadyCountdown : public Owner {
public:
    void start(Ref<TextField> target, int endSeconds, Handler<> whenEnded); // an end that has passed only stops it
    void stop();                                                            // and empties the label

private:
    double secondsLeft() const;
    void tick();

    Ref<TextField> label;
    int end = 0;
    Handler<> ended;
    Timer timer;
};
