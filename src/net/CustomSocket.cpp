#include "net/CustomSocket.h"

#include "core/log/SLOG.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

namespace {

constexpr int loginCommand = 100;
constexpr int keepAliveCommand = 106;
constexpr int keepAliveFactor = 6; // of the hunger time
constexpr int maxReconnections = 4;

// The client shows these at once, so one like the last changes something again: a second gem is put in or taken out, or
// two heroes go back to their places.
constexpr int shownAtOnce[] = {1524, 1525, 1535};

} // namespace

Millis CustomSocket::hungerTime = 1000;
bool CustomSocket::inStrictOrder = false;

CustomSocket& CustomSocket::getInstance() {
    static auto& instance = forever(new CustomSocket);
    return instance;
}

CustomSocket::CustomSocket() {
    connection.addEventListener(CustomSingleSocket::CONNECT, {this, &CustomSocket::onConnect});
    connection.addEventListener(CustomSingleSocket::SOCKET_DATA, {this, &CustomSocket::onData});
    connection.addEventListener(CustomSingleSocket::SOCKET_ERROR, {this, &CustomSocket::onLinkError});
    connection.arrived.add({this, &CustomSocket::onArrival});
}

void CustomSocket::sendMessage(int cmd, const Message& value) {
    const int tap = Engine::getInstance().currentTap();
    if (tap && !tapRequests.take(tap, frameOf(cmd, value)) && !std::ranges::count(shownAtOnce, cmd))
        return;
    if (askedAlready && !askedAlready->insert(frameOf(cmd, value)).second)
        return;
    connection.sendMessage(cmd, value);
    if (connection.connected())
        hungerWait.start(hungerTime, {this, [this] { dispatchEventWith(DATA_HUNGRY); }});
    if (cmd != loginCommand && cmd != keepAliveCommand)
        addToHungerList(cmd, value);
    if (tap && connection.connected())
        watchTap();
}

void CustomSocket::start(std::string_view toIp, int toPort) {
    subscribed = true;
    if (connection.connected())
        return;
    probe.stop();
    ip = std::string(toIp);
    port = toPort;
    connection.start(ip, port);
}

void CustomSocket::close() {
    subscribed = false;
    stopWaiting();
    probe.stop();
    connection.close();
}

// The limit of the first unanswered probe stands, whatever is sent after it.
void CustomSocket::setCheckMessage() {
    askForEcho();
    hungerWait.stop();
    if (connection.connected() && !keepAliveWait.running())
        keepAliveWait.start(keepAliveFactor * hungerTime, {this, &CustomSocket::giveUpLink});
}

void CustomSocket::socketMonitor() {
    if (!connection.connected())
        probe.start(ip, port, {this, &CustomSocket::onProbeAnswer});
}

void CustomSocket::clearHungerList() {
    hungerList.clear();
    resends.clear();
}

void CustomSocket::resume() {
    askedAlready.emplace();
    for (const auto* sent : {&resends, &hungerList})
        for (const auto& [cmd, value] : *sent)
            askedAlready->insert(frameOf(cmd, value));
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(RESUMED); });
    askedAlready.reset();
    catchingUp = true;
    askForEcho();
}

void CustomSocket::onConnect() {
    echoesAwaited = 0;
    catchingUp = false;
    resends = std::exchange(hungerList, {});
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(CONNECT); });
    for (const auto& [cmd, value] : std::vector(resends)) {
        try {
            sendMessage(cmd, value);
        } catch (const std::exception& error) {
            SLOG::ERROR("command " + std::to_string(cmd) + " not sent again: " + error.what());
        }
    }
    if (!tapRequests.empty())
        watchTap();
}

void CustomSocket::onData() {
    stopWaiting();
    hungerList.clear();
}

void CustomSocket::onLinkError(Event& event) {
    const bool recovering = probe.running() || connection.connecting();
    const bool onlyASend = event.data.get<SocketError>().code == SocketError::NotConnected;
    if (subscribed && !(recovering && onlyASend))
        giveUpLink();
}

void CustomSocket::onProbeAnswer(bool reachable) {
    if (reachable && connection.connected())
        return;
    if (reachable && !inStrictOrder && reconnections < maxReconnections) {
        ++reconnections;
        return start(ip, port);
    }
    close();
    dispatchEventWith(SOCKET_ERROR, 1);
}

void CustomSocket::onArrival(int cmd) {
    if (cmd != keepAliveCommand)
        return;
    echoesAwaited = std::max(0, echoesAwaited - 1);
    if (--echoesToLastTap == 0)
        tapRequests.clear();
    if (echoesAwaited == 0)
        catchingUp = false;
}

void CustomSocket::giveUpLink() {
    stopWaiting();
    connection.close();
    socketMonitor();
}

void CustomSocket::stopWaiting() {
    hungerWait.stop();
    keepAliveWait.stop();
}

void CustomSocket::askForEcho() {
    connection.sendMessage(keepAliveCommand, Int8(0));
    ++echoesAwaited;
}

void CustomSocket::watchTap() {
    askForEcho();
    echoesToLastTap = echoesAwaited;
}
