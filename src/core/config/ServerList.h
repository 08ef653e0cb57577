// The game servers as the server list service last named them, each with all the keys that it gave.
// Login fills it, from the service or from its cached copy.
#pragma once

#include "engine/data/Value.h"

struct ServerList {
    static Value::Array list;
};
