/*
 * Registers one listener for three events on two dispatchers. It is not removed here, so it stays
 * in place for later logouts as well.
 */
#include "login/session/whenLoggedOut.h"

#include "boot/channel/platformEvents.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

void whenLoggedOut(const Handler<>& handler) {
    const EventHandler listener{nullptr, [handler] { handler(); }};
    GameDispatcher::addNotify(ModuleCmuEvents::LOGOUT_COUNT, listener);
    GameDispatcher::addNotify(ModuleCmuEvents::RESET_GAME, listener);
    channelEvents().addEventListener(PlatformEventDefine::logout, listener);
}
