/*
 * Keeps one signal per event name and creates the whole table with the first listener, so a
 * dispatcher without any costs one null pointer. Sending sets the target, then delivers to the
 * handlers registered here under the event's name. Events sent by name take the same virtual path
 * as ready-made ones, so an override of dispatchEvent sees both.
 */
#include "engine/base/EventDispatcher.h"

#include "engine/base/Signal.h"

#include <map>

struct EventDispatcher::Listeners {
    std::map<std::string, Signal<Event&>, std::less<>> byType;

    // Takes the table as a pointer because there may be none yet. The transparent comparison of
    // the map lets it search without making a string.
    static Signal<Event&>* find(Listeners* listeners, std::string_view type) {
        if (!listeners)
            return nullptr;
        const auto found = listeners->byType.find(type);
        return found == listeners->byType.end() ? nullptr : &found->second;
    }
};

EventDispatcher::EventDispatcher() = default;
EventDispatcher::~EventDispatcher() = default;

void EventDispatcher::addEventListener(std::string_view type, const EventHandler& handler, int priority) {
    if (!listeners)
        listeners = std::make_unique<Listeners>();
    listeners->byType[std::string(type)].add(handler, priority);
}

void EventDispatcher::removeEventListener(std::string_view type, const EventHandler& handler) {
    if (auto* signal = Listeners::find(listeners.get(), type))
        signal->remove(handler);
}

void EventDispatcher::removeEventListeners(std::string_view type) {
    if (auto* signal = Listeners::find(listeners.get(), type))
        signal->clear();
}

void EventDispatcher::removeEventListeners() {
    listeners.reset();
}

bool EventDispatcher::hasEventListener(std::string_view type) const {
    const auto* signal = Listeners::find(listeners.get(), type);
    return signal && !signal->empty();
}

void EventDispatcher::dispatchEvent(Event& event) {
    // A handler may drop the last outside reference to this dispatcher; this one keeps it alive
    // until delivery ends. It is empty for a plain owner, which has to outlive the dispatch by
    // other means.
    const auto held = share(this);
    event.target = this;
    deliver(event);
}

void EventDispatcher::dispatchEventWith(std::string_view type, Payload data, bool bubbles) {
    Event event(type, std::move(data), bubbles);
    dispatchEvent(event);
}

void EventDispatcher::deliver(Event& event) {
    if (const auto* signal = Listeners::find(listeners.get(), event.type)) {
        event.currentTarget = this;
        // The flag is passed by reference and read before each handler, so an event already
        // stopped at once reaches none here.
        signal->sendUntil(event.stoppedAtOnce, event);
    }
}
