// Handlers by event name, with the order and the snapshot rule of `Signal`. The base of display objects, loaders,
// controllers and the notification bus. A shared dispatcher stays alive while it dispatches.
#pragma once

#include "engine/base/Event.h"

#include <string_view>

class EventDispatcher : public Owner {
public:
    EventDispatcher();
    ~EventDispatcher() override;

    void addEventListener(std::string_view type, const EventHandler& handler, int priority = 0);
    void removeEventListener(std::string_view type, const EventHandler& handler);
    void removeEventListeners(std::string_view type);
    void removeEventListeners();
    bool hasEventListener(std::string_view type) const;

    virtual void dispatchEvent(Event& event);
    void dispatchEventWith(std::string_view type, Payload data = {}, bool bubbles = false);

protected:
    // Runs this dispatcher's own handlers: one stop on the way of an event that bubbles or is broadcast.
    void deliver(Event& event);

private:
    struct Listeners;
    std::unique_ptr<Listeners> listeners;
};
