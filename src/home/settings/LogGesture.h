// The developers' way to the log: four moving fingers, or two on Windows, show or hide it, for later runs too.
// The settings page owns one, which watches the whole stage while the page is in use.
#pragma once

#include "engine/base/Owner.h"
#include "engine/loop/Clock.h"

#include <optional>

struct TouchEvent;

class LogGesture : public Owner {
public:
    void start();
    void stop();

private:
    void onStageTouch(TouchEvent& event);

    std::optional<Millis> lastLook;
};
