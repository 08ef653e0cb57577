/*
 * Lets a socket's two signals and a timer compete: whichever comes first goes to `finish`, which
 * stops the others and gives the answer.
 */
#include "engine/tcp/ReachabilityProbe.h"

#include "engine/tcp/TcpSocket.h"

void ReachabilityProbe::start(std::string_view host, int port, Handler<bool> onAnswer) {
    stop();
    answer = std::move(onAnswer);
    socket = TcpSocket::create();
    socket->established.add({this, [this] { finish(true); }});
    socket->failed.add({this, [this] { finish(false); }});
    timer.start(timeLimit, {this, [this] { finish(false); }});
    // Only after the listeners and the timer are in place.
    socket->connect(host, port);
}

void ReachabilityProbe::stop() {
    timer.stop();
    if (socket)
        std::exchange(socket, nullptr)->close();
}

void ReachabilityProbe::finish(bool reachable) {
    stop();
    // Emptied before the call, so that the handler can start the next probe.
    std::exchange(answer, {})(reachable);
}
