// What the player's last tap has asked of the server and has no answer yet. An impatient second tap would ask for the
// same again, and pay again.
#pragma once

#include "engine/base/Bytes.h"

#include <vector>

class TapRequests {
public:
    // False when the tap before this one has asked for just that. What lies further back doesn't count: a page may show
    // a change before the answer, and a tap in between has taken it back.
    bool take(int tap, Bytes frame);

    void clear() { last = before = {}; }
    bool empty() const { return last.frames.empty(); }

private:
    struct Tap {
        int number = 0;
        std::vector<Bytes> frames;
    };

    Tap last, before;
};
