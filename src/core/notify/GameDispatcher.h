// The one bus on which controllers, models and views tell each other things by name. It lives for the whole run;
// handlers run at once, in the order in which they were added. The shared names stand in notifications.h.
#pragma once

#include "engine/base/EventDispatcher.h"

class GameDispatcher : public EventDispatcher {
public:
    static GameDispatcher& getInstance();

    static void sendNotify(std::string_view name, Payload payload = {});
    static void addNotify(std::string_view name, const EventHandler& handler);
    static void removeNotify(std::string_view name, const EventHandler& handler);

    static void dispose(); // forgets every handler

private:
    GameDispatcher() = default;
};
