// One end of a TCP link, held by a Ref. It never blocks: what happens is announced from the event loop's polling,
// never from inside a call, and a close by its holder announces nothing.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Signal.h"

#include <functional>

enum class TcpError {
    NotPermitted, // by the system
    Other,        // a failed attempt to connect included
};

class TcpSocket : public Owner {
public:
    static Ref<TcpSocket> create();
    static void setFactory(std::function<Ref<TcpSocket>()> factory); // empty: the system's sockets again

    // Gives up the link or the attempt that there was. The host is a name or an address of either family. Within ten
    // seconds it has answered, or the attempt has failed.
    virtual void connect(std::string_view host, int port) = 0;
    virtual bool connecting() const = 0;
    virtual bool connected() const = 0;

    // What the system doesn't take at once is queued, in order. Does nothing without a link.
    virtual void write(ByteView bytes) = 0;
    virtual void close() = 0;

    Signal<> established;
    Signal<ByteView> received; // all bytes at hand
    Signal<> closedByPeer;     // by now the socket is closed, as it is after a failure
    Signal<TcpError> failed;
};
