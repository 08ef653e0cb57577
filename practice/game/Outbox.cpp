/*
 * Writes at once when nothing stands in the way, and otherwise queues pieces that the poll sends
 * one at a time.
 */
#include "practice/game/Outbox.h"

#include "engine/loop/EventLoop.h"
#include "engine/tcp/systemSockets.h"

#include <algorithm>
#include <utility>

namespace {

constexpr Millis pauseForOtherProcesses = 100;

} // namespace

void Outbox::write(ByteView bytes) {
    if (isClosing())
        return;
    if (withheld)
        return void(withheld->emplace_back(bytes.begin(), bytes.end()));
    // Anything already waiting must go first, so even without a delay new bytes then join the
    // queue.
    if (cuts.empty() && waiting.empty() && delay == 0)
        return writeNow(bytes);

    const Millis due = EventLoop::getInstance().now() + waitingTime();
    std::size_t from = 0;
    // Ten bytes with cuts at 3 and 7 become pieces of 3, 4 and 3 bytes. Cuts at 0, out of order or
    // past the end are skipped.
    for (const std::size_t cut : std::exchange(cuts, {}))
        if (cut > from && cut < bytes.size())
            waiting.push_back({{bytes.begin() + std::exchange(from, cut), bytes.begin() + cut}, due});
    waiting.push_back({{bytes.begin() + from, bytes.end()}, due});
}

std::vector<Bytes> Outbox::withhold(const std::function<void()>& work) {
    withheld.emplace();
    work();
    return *std::exchange(withheld, std::nullopt);
}

Millis Outbox::waitingTime() const {
    // Never due before the last piece, even if the delay has been lowered meanwhile; so looking at
    // the front is enough.
    return waiting.empty() ? delay : std::max(delay, waiting.back().due - EventLoop::getInstance().now());
}

bool Outbox::busy() const {
    return closing || (!waiting.empty() && waiting.front().due <= EventLoop::getInstance().now());
}

void Outbox::poll() {
    if (!busy() || !(systemSockets::quiet() || EventLoop::getInstance().now() - lastWrite >= pauseForOtherProcesses))
        return;
    // Being busy with nothing waiting means closing, so the socket closes only after the last
    // piece.
    if (waiting.empty())
        return socket.close();
    writeNow(waiting.front().bytes);
    waiting.pop_front();
}

void Outbox::writeNow(ByteView bytes) {
    lastWrite = EventLoop::getInstance().now();
    socket.write(bytes);
}
