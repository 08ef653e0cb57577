/*
 * Runs a slot's own step or, where none is filled in, sends its plain requests in the order of
 * their list, all within one event of the loop.
 */
#include "net/SlotTable.h"

#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"

void SlotTable::run(SlotNumber slot) const {
    EventLoop::getInstance().runEvent([&] {
        const auto step = filled.find(slot.value);
        // An empty handler counts as an unfilled slot.
        if (step != filled.end() && step->second)
            step->second();
        else
            requestPlainly(slot);
    });
}

void SlotTable::requestPlainly(SlotNumber slot) const {
    for (const PlainRequest& request : plainRequests)
        if (request.slot.value == slot.value)
            CustomSocket::getInstance().sendMessage(request.cmd, request.body);
}
