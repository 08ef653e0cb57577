/*
 * Sends a type and a value to the server as message 2801, through one lasting instance.
 */
#include "home/gm/GmController.h"

#include "engine/base/singleton.h"
#include "net/CustomSocket.h"
#include "net/records/cheats.h"

GmController& GmController::getInstance() {
    static auto& instance = forever(new GmController);
    return instance;
}

void GmController::add(int type, int value) {
    _Socket.sendMessage(2801, CCMD2801{type, value});
}
