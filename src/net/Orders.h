// Orders of one kind, whose outcome doesn't say which it is about: it is about the oldest that hasn't had one.
//
//     _Socket.sendMessage(1222, CCMD1222{emblem});
//     orders.add(emblem);
//     ... orders.ended() // when an outcome has come
//
// One that was refused, or has no outcome, ends with its echo.
#pragma once

#include "net/CustomSocket.h"

template <class T>
class Orders {
public:
    void add(T order) { orders.push_back({std::move(order), CustomSocket::getInstance().echoes().markHere()}); }

    // The last order stays: many servers send the echo ahead of a slow answer.
    T ended() {
        const Echoes& echoes = CustomSocket::getInstance().echoes();
        while (orders.size() > 1 && (orders.front().isEnded || echoes.isHeardUpTo(orders.front().mark)))
            orders.pop_front();
        if (orders.empty())
            return {};
        orders.front().isEnded = true;
        return orders.front().order;
    }

private:
    struct Entry {
        T order;
        Echoes::Mark mark;
        bool isEnded = false;
    };

    std::deque<Entry> orders;
};
