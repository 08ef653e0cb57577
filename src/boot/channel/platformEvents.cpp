/*
 * Builds the shared dispatcher on the first call and hands out the same one afterwards.
 */
#include "boot/channel/platformEvents.h"

#include "engine/base/singleton.h"

EventDispatcher& channelEvents() {
    static auto& instance = forever(new EventDispatcher);
    return instance;
}
