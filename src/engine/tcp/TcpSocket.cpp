/*
 * Makes sockets with the factory that was set, or else with the system's.
 */
#include "engine/tcp/TcpSocket.h"

#include "engine/base/singleton.h"
#include "engine/tcp/systemSockets.h"

namespace {

std::function<Ref<TcpSocket>()>& replacement() {
    static auto& factory = forever(new std::function<Ref<TcpSocket>()>);
    return factory;
}

} // namespace

Ref<TcpSocket> TcpSocket::create() {
    return replacement() ? replacement()() : systemSockets::create();
}

// An empty function brings the system's sockets back.
void TcpSocket::setFactory(std::function<Ref<TcpSocket>()> factory) {
    replacement() = std::move(factory);
}
