// What the practice game server knows, and owns for its whole run: the answers and each account's state.
// Both start from the files in answers/ and state/.
#pragma once

#include "engine/data/Value.h"

struct World {
    World();

    Value& stateOf(const std::string& account); // a copy of `initialState` at first

    Value answers; // lists of replies, by command number or by name
    Value initialState;
    std::map<std::string, Value> accounts;
};
