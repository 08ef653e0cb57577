/*
 * Numbers the keep-alives and tells from their echoes, or from their absence, how far the server
 * has heard. `ask` queues a number with its deadline, and `hear` takes the oldest off, on an echo
 * or when it is overdue. The `limit` timer watches the oldest deadline, `quiet` the silence since
 * the last data.
 */
#include "net/Echoes.h"

#include "engine/loop/EventLoop.h"

namespace {

constexpr Millis quietTime = 10'000; // then the link is asked whether it still lives

Millis now() {
    return EventLoop::getInstance().now();
}

} // namespace

Echoes::Echoes(std::function<bool()> sendKeepAlive) : sendKeepAlive(std::move(sendKeepAlive)) {}

Echoes::Mark Echoes::markHere() {
    // Marks made in one event share one keep-alive: with `asked` at 4, each gets 5, and the timer
    // asks once.
    due.start(0, {this, &Echoes::ask});
    return newest = next();
}

void Echoes::ask() {
    if (!sendKeepAlive())
        return;
    awaited.push_back({++asked, now() + longestWait});
    watchNext();
}

Millis Echoes::linkLivedUntil() const {
    // Until an echo has come on this link, silence proves nothing, so the link counts as alive.
    return serverEchoes ? dataTime : now();
}

void Echoes::onLink() {
    if (!isHeardUpTo(newest))
        markHere();
}

void Echoes::onLinkClosed() {
    due.stop();
    quiet.stop();
    awaited.clear();
    watchNext();
    serverEchoes = false;
}

void Echoes::onData() {
    askedBeforeData = asked;
    dataTime = now();
    watchSilence();
}

void Echoes::onEcho() {
    if (awaited.empty())
        return;
    serverEchoes = true;
    hear();
    watchSilence();
}

void Echoes::forgetMarks() {
    due.stop();
    heardUpTo = ++asked;
}

void Echoes::watchNext() {
    if (awaited.empty())
        limit.stop();
    else
        limit.start(awaited.front().latest - now(), {this, &Echoes::onOverdue});
}

// An echo that is still to come may be left out, and the link may die unnoticed.
void Echoes::watchSilence() {
    quiet.start(awaited.empty() ? quietTime : gap, {this, &Echoes::onQuiet});
}

void Echoes::onOverdue() {
    // If number 5 is overdue and data came after it was asked, `askedBeforeData` is 5 and the echo
    // was merely left out. If it is still 4, the link is dead.
    const bool isSilentSince = awaited.front().number > askedBeforeData;
    isSilentSince ? linkDied.send() : hear();
}

void Echoes::hear() {
    heardUpTo = awaited.front().number;
    awaited.pop_front();
    watchNext();
    EventLoop::getInstance().runEvent([this] { heard.send(); });
}

void Echoes::onQuiet() {
    if (!serverEchoes)
        return;
    ask();
    quiet.start(gap, {this, &Echoes::onQuiet});
}
