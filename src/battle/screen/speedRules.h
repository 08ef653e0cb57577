// The three speeds of a run and the gates before the faster two. A speed is the step player's multiple: 2, 4 or 6.
#pragma once

#include <string>

struct SpeedGate {
    static SpeedGate parse(std::string value); // of a system value: [level, "hint", copy]

    int level = 0;
    std::string hint{};
    int copyId = 0; // the stage table must have it
};

struct SpeedLimit {
    int highest;
    std::string hint{}; // what opens the next; nothing at the top
};

SpeedLimit speedLimit(); // the player's

int nextSpeed(int multiple, int highest);
int shownSpeed(int multiple);
