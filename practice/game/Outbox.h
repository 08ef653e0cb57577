// What one link of the game server has yet to write, in order. A piece behind a split, and the close, wait until the
// client has read all before them; for a client in another process a short pause stands in for that.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/loop/Clock.h"

#include <deque>

class TcpSocket;

class Outbox {
public:
    explicit Outbox(TcpSocket& socket) : socket(socket) {}

    void write(ByteView bytes);
    void splitNext(std::vector<std::size_t> offsets) { cuts = std::move(offsets); }
    void close() { closing = true; }

    void poll();
    bool isClosing() const { return closing; }
    bool busy() const { return closing || !waiting.empty(); }

private:
    void writeNow(ByteView bytes);

    TcpSocket& socket;
    std::vector<std::size_t> cuts;
    std::deque<Bytes> waiting;
    Millis lastWrite = 0;
    bool closing = false;
};
