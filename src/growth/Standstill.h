// A growth page stands still from an order until its success has been shown, since the heroes' new records come first.
// If there will be none, it follows them again at once. Meanwhile a ring turns where the server is slow.
// A member of the page.
#pragma once

#include "growth/BusyRing.h"
#include "net/Asked.h"

class Standstill : public Owner {
public:
    Standstill(Sprite& page, Point ringPlace, const Handler<>& refresh) : busy(page, ringPlace), refresh(refresh) {}

    BusyRing busy;

    void await(const Asked& order, Millis patience);
    bool isAwaiting() const { return reply.isOpen(); }
    void showSuccess(); // until `end`
    void end();         // the page shows how things are
    void leave();       // the player does

    explicit operator bool() const { return isStill; }

private:
    const Handler<> refresh;
    Asked reply;
    bool isStill = false;
};
