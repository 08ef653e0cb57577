// Two controls that count down and up: one step for a tap, and one every 30 ms while they are held. It stops however
// the touch ends, when it becomes a drag, and when the control leaves the stage. A member of the view that has them.
#pragma once

#include "engine/display/TouchEvent.h"
#include "engine/loop/Timer.h"

#include <functional>

class Stepper : public Owner {
public:
    using Step = std::function<bool(int by)>; // -1 or 1; false when it can't be taken

    void attach(DisplayObject& down, DisplayObject& up, Step takeStep);
    void stop();

private:
    void onTouch(const TouchEvent& event, int by);
    void stepOn(int by);

    Step step;
    Timer nextStep;
    int tapping = 0; // -1 or 1 while a press may still end as a tap
};
