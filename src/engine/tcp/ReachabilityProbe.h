// Finds out whether a host accepts a link on a port, by making one and closing it. There is one answer for each start,
// never from inside the call, and none once the probe is stopped or destroyed.
#pragma once

#include "engine/loop/Timer.h"

#include <string_view>

class TcpSocket;

class ReachabilityProbe : public Owner {
public:
    static constexpr Millis timeLimit = 5000;

    void start(std::string_view host, int port, Handler<bool> onAnswer); // replaces a running probe
    void stop();
    bool running() const { return socket != nullptr; }

private:
    void finish(bool reachable);

    Ref<TcpSocket> socket;
    Timer timer;
    Handler<bool> answer;
};
