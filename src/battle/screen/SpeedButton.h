// The copy screen's speed button, with the hint that says what opens the next speed. The speed itself is the step
// player's, and lasts until the next login.
#pragma once

#include "ui/view/BaseView.h"

class SpeedButton : public Owner {
public:
    explicit SpeedButton(BaseView& screen);

    void setUp(); // for each copy
    void onTap();

private:
    void show(const std::string& hint);

    BaseView& screen;
};
