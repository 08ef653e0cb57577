// The system's own sockets. Each is held by whoever made or accepted it and polled by the event loop.
#pragma once

#include "engine/tcp/TcpSocket.h"

namespace systemSockets {

Ref<TcpSocket> create();

// Shortly after something was asked for: the sockets are then worth a look before the next frame.
bool answerIsDue();

// For a process that holds both ends of all its links: true when no link is being made or closed and every byte
// that was written has been read.
bool quiet();

// Takes links on the loopback address alone, for the stand-ins of the services. Throws when the port can't be had.
class Listener : public Owner {
public:
    explicit Listener(int port = 0); // 0: any free one
    ~Listener() override;

    int port() const { return port_; }
    void setRefusing(bool refusing); // the port stays taken meanwhile

    Signal<const Ref<TcpSocket>&> accepted;

private:
    void poll();

    struct Acceptor;
    std::unique_ptr<Acceptor> acceptor;
    int port_;
};

} // namespace systemSockets
