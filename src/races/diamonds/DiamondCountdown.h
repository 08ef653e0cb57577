// The time left of the diamond ranking whose prizes were opened last. A member of the page that has the label.
#pragma once

#include "ui/widgets/Countdown.h"

class DiamondCountdown {
public:
    void restart(const Ref<TextField>& label); // none runs before any prizes were opened

private:
    Countdown countdown;
    double endTime = 0; // it stays when the registry forgets the activity
};
