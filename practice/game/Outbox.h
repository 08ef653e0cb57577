// What one link of the game server has yet to write, in order. A piece behind a split, and the close, wait until the
// client has read all before them; for a client in another process a short pause stands in for that.
// With a delay every piece also waits that long.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/loop/Clock.h"

#include <deque>
#include <functional>
#include <optional>
#include <vector>

class TcpSocket;

class Outbox {
public:
    explicit Outbox(TcpSocket& socket) : socket(socket) {}

    void write(ByteView bytes);
    std::vector<Bytes> withhold(const std::function<void()>& work); // what is written meanwhile, which isn't sent
    void splitNext(std::vector<std::size_t> offsets) { cuts = std::move(offsets); }
    void setDelay(Millis value) { delay = value; }
    void close() { closing = true; }

    void poll();
    bool isClosing() const { return closing; }
    bool busy() const; // there is something to do before time passes

private:
    struct Piece {
        Bytes bytes;
        Millis due;
    };

    void writeNow(ByteView bytes);
    Millis waitingTime() const; // of what would be written now

    TcpSocket& socket;
    std::vector<std::size_t> cuts;
    std::deque<Piece> waiting;
    std::optional<std::vector<Bytes>> withheld;
    Millis lastWrite = 0, delay = 0;
    bool closing = false;
};
