// The base of every feature's model: its tables and what the server last sent. It may announce changes on itself.
// Each feature keeps its own instance for the whole run.
#pragma once

#include "engine/base/EventDispatcher.h"

class MGManager : public EventDispatcher {
public:
    // Forgets the server's records before the next login. It may be called any number of times.
    virtual void dispose() {}
};
