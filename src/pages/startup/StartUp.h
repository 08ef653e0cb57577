// What all features do together, each list in its order. src/features.cpp writes them, since it knows all features;
// those who run them stand below.
#pragma once

#include <functional>
#include <set>
#include <vector>

using Steps = std::vector<std::function<void()>>;

struct StartUp {
    Steps controllers;          // made once, before anything is shown
    std::vector<Steps> batches; // what is asked for at every login, and again when a lost link has come back
    Steps reconnection;         // what is asked for only then
    std::set<int> essentials;   // the answers without which pages would say that the player has nothing
};

StartUp& startUp(); // one for the run

// One that throws is logged and does not cost the others their turn.
void runSteps(const Steps& steps);
