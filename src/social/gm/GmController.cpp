/*
 * Sends a cheat as a type and value in command 2801.
 */
#include "social/gm/GmController.h"

#include "net/records/cheats.h"

void GmController::add(int type, int value) {
    send(2801, CCMD2801{type, value});
}
