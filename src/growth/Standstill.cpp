/*
 * Clears flag, reply and ring together in leave(), which end() calls first so that refresh() finds
 * the page free.
 */
#include "growth/Standstill.h"

void Standstill::await(const Asked& order, Millis patience) {
    isStill = true;
    reply = order.otherwise({this, &Standstill::end});
    busy.showAfter(patience);
}

void Standstill::showSuccess() {
    isStill = true;
    busy.end();
}

void Standstill::end() {
    leave();
    refresh();
}

void Standstill::leave() {
    isStill = false;
    reply.end();
    busy.end();
}
