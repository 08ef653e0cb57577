// Something that happened, by name, with one payload. It lives on the sender's stack for the time of the dispatch.
#pragma once

#include "engine/base/Handler.h"
#include "engine/base/Payload.h"

#include <string>

class EventDispatcher;

struct Event {
    explicit Event(std::string_view type, Payload data = {}, bool bubbles = false)
        : type(type), data(std::move(data)), bubbles(bubbles) {}

    void stopPropagation() { stopped = true; } // the current target's other handlers still run
    void stopImmediatePropagation() { stopped = stoppedAtOnce = true; }

    std::string type;
    Payload data;
    bool bubbles;
    EventDispatcher* target = nullptr;
    EventDispatcher* currentTarget = nullptr;
    bool stopped = false;
    bool stoppedAtOnce = false;
};

using EventHandler = Handler<Event&>;
