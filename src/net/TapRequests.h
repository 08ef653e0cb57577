// What the player's last tap has asked of the server and has no answer yet. An impatient second tap would ask for the
// same again, and pay again.
#pragma once

#include "engine/app/Press.h"
#include "net/Message.h"

class TapRequests {
public:
    // What is to be sent now. A request like one of the last tap's on the same control is held back, until its tap asks
    // for something else too: then it wants another thing, and all that goes with it. What lies further back doesn't
    // count: a page may show a change before the answer, and a tap in between has taken it back.
    std::vector<Command> take(const Tap& tap, Command command);

    void forgetAllBut(const std::vector<Command>& unanswered);

private:
    Tap asking; // the last that has asked for anything new
    std::vector<Bytes> asked;

    int newest = 0;
    bool mayRepeat = false;
    std::vector<Command> heldBack; // of the newest
};
