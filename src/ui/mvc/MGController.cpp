/*
 * Lists the controllers from constructor to destructor, runs the clean-ups over that list and
 * passes messages on to the socket.
 */
#include "ui/mvc/MGController.h"

#include "engine/base/singleton.h"
#include "net/CustomSocket.h"

#include <vector>

namespace {

std::vector<MGController*>& registry() {
    static auto& controllers = forever(new std::vector<MGController*>);
    return controllers;
}

// Handlers skip a controller that an earlier one has destroyed.
void sweep(void (MGController::*operation)()) {
    // The calls are collected first: `disposeStatic` may destroy a controller, which changes the
    // list.
    std::vector<Handler<>> calls;
    for (MGController* controller : registry())
        calls.emplace_back(controller, operation);
    for (const Handler<>& call : calls)
        call();
}

} // namespace

MGController::MGController() : _Socket(CustomSocket::getInstance()) {
    registry().push_back(this);
}

MGController::~MGController() {
    std::erase(registry(), this);
}

Asked MGController::send(int cmd, const Message& value) {
    return _Socket.sendMessage(cmd, value);
}

Asked MGController::sendAnyway(int cmd, const Message& value) {
    return _Socket.sendAnyway(cmd, value);
}

void MGController::disposeStatic() {
    dispose();
    dropHandlers();
    // `typeid(*this)` is the derived class, under which `Singleton` filed it. This must stay last,
    // as it may destroy the object; one that the slot doesn't own lives on.
    if (InstanceSlot& slot = instanceSlot(typeid(*this)); slot.owned.get() == this)
        slot.owned.reset();
}

void MGController::disposeMgViewRes() {
    sweep(&MGController::disposeViewResource);
}

void MGController::disposeMgStatics() {
    sweep(&MGController::disposeStatic);
}
