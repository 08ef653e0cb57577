/*
 * Holds the single dispatcher and offers static shortcuts to it, so that callers need not fetch
 * the instance. After `dispose` the same bus goes on and takes new handlers.
 */
#include "core/notify/GameDispatcher.h"

#include "engine/base/singleton.h"

GameDispatcher& GameDispatcher::getInstance() {
    static auto& instance = forever(new GameDispatcher);
    return instance;
}

void GameDispatcher::sendNotify(std::string_view name, Payload payload) {
    getInstance().dispatchEventWith(name, std::move(payload));
}

void GameDispatcher::addNotify(std::string_view name, const EventHandler& handler) {
    getInstance().addEventListener(name, handler);
}

void GameDispatcher::removeNotify(std::string_view name, const EventHandler& handler) {
    getInstance().removeEventListener(name, handler);
}

void GameDispatcher::dispose() {
    getInstance().removeEventListeners();
}
