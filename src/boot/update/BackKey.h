// The application's only handler of the device's back key: it asks whether to leave. One for the process, so that it
// outlives the update screen, which starts it.
#pragma once

#include "engine/base/Owner.h"

struct KeyEvent;

class BackKey : public Owner {
public:
    static void listen();

private:
    BackKey() = default;

    void onKey(KeyEvent& event);
    void leave();

    bool asking = false;
};
