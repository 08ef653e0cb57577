// The root of the game module: when the loader tells it to, it fits the logical stage to the screen and starts the
// engine with `Game` on it. The loader keeps it for the run.
#pragma once

#include "engine/base/EventDispatcher.h"

struct TouchEvent;

class GameShell : public EventDispatcher {
public:
    // `startFeatures` is called once everything beneath the features stands, and opens the login.
    explicit GameShell(Handler<> startFeatures);

private:
    void start();
    void playRipples(TouchEvent& event);

    Handler<> startFeatures;
};
