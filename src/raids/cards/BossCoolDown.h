// The cool-down between attacks on discovered bosses: its time and its button on a backing. They show if it runs
// when the server tells of it. A member of the view that has the controls.
#pragma once

#include "ui/view/BaseView.h"
#include "ui/widgets/Countdown.h"

class BossCoolDown : public Owner {
public:
    struct Names {
        std::string_view backing, time, button;
    };

    BossCoolDown(BaseView& view, const Names& names) : view(view), names(names) {}

    void update();

private:
    BaseView& view;
    Names names;
    Countdown timeLeft;
};
