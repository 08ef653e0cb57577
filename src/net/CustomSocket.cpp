#include "net/CustomSocket.h"

#include "core/log/SLOG.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

namespace {

constexpr int loginCommand = 100;
constexpr int keepAliveCommand = 106;
constexpr int keepAliveFactor = 6; // of the hunger time: so long an echo may take
constexpr int maxReconnections = 4;
constexpr Millis quietTime = 10'000, quietGap = 2000; // then the link is asked whether it still lives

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
    const Tap* tap = Engine::getInstance().currentTap();
    if (!tap)
        return send({cmd, value});
    if (!connection.connected())
        tapRequests.forgetAllBut(hungerList);
    else if (isAnsweredUpTo(tapped))
        tapRequests.forgetAllBut({});
    for (const Command& command : tapRequests.take(*tap, {cmd, value})) {
        send(command);
        tapped = markHere();
    }
}

void CustomSocket::send(const Command& command) {
    const auto& [cmd, value] = command;
    if (askedOnLink && !askedOnLink->insert(frameOf(cmd, value)).second && isResuming)
        return;
    connection.sendMessage(cmd, value);
    if (connection.connected())
        hungerWait.start(hungerTime, {this, [this] { dispatchEventWith(DATA_HUNGRY); }});
    if (cmd != loginCommand && cmd != keepAliveCommand)
        addToHungerList(command);
}

CustomSocket::Mark CustomSocket::markHere() {
    if (connection.connected())
        echoDue.start(0, {this, &CustomSocket::askForEcho});
    return newest = {echoesAsked + 1};
}

Millis CustomSocket::livedUntil() const {
    return sendsEchoes ? dataTime : EventLoop::getInstance().now();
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
    subscribed = sendsEchoes = false;
    stopWaiting();
    probe.stop();
    connection.close();
}

void CustomSocket::setCheckMessage() {
    askForEcho();
    hungerWait.stop();
}

void CustomSocket::socketMonitor() {
    if (!connection.connected())
        probe.start(ip, port, {this, &CustomSocket::onProbeAnswer});
}

void CustomSocket::takeBack(int cmd) {
    std::erase_if(hungerList, [cmd](const Command& command) { return command.cmd == cmd; });
}

void CustomSocket::clearHungerList() {
    hungerList.clear();
    resends.clear();
    askedOnLink.reset();
    echoHeard = ++echoesAsked; // what is neither answered nor sent again is waited for no more
}

void CustomSocket::resume() {
    isResuming = true;
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(RESUMED); });
    isResuming = false;
    askedOnLink.reset();
    resumed = markHere();
}

void CustomSocket::onConnect() {
    resends = std::exchange(hungerList, {});
    askedOnLink.emplace();
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(CONNECT); });
    tapRequests.forgetAllBut(resends);
    for (const Command& command : std::vector(resends)) {
        try {
            send(command);
        } catch (const std::exception& error) {
            SLOG::ERROR("command " + std::to_string(command.cmd) + " not sent again: " + error.what());
        }
    }
    if (!isAnsweredUpTo(newest))
        markHere();
}

void CustomSocket::onData() {
    hungerWait.stop();
    hungerList.clear();
    askedBeforeData = echoesAsked;
    dataTime = EventLoop::getInstance().now();
    quietWait.start(quietTime, {this, &CustomSocket::onQuiet});
}

// More than once, since a server may leave some out.
void CustomSocket::onQuiet() {
    if (!sendsEchoes)
        return;
    askForEcho();
    quietWait.start(quietGap, {this, &CustomSocket::onQuiet});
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
    if (cmd != keepAliveCommand || echoes.empty())
        return;
    sendsEchoes = true;
    hearEcho();
}

void CustomSocket::giveUpLink() {
    stopWaiting();
    connection.close();
    socketMonitor();
}

void CustomSocket::stopWaiting() {
    hungerWait.stop();
    quietWait.stop();
    echoDue.stop();
    echoes.clear();
    watchNextEcho();
}

void CustomSocket::askForEcho() {
    connection.sendMessage(keepAliveCommand, Int8(0));
    if (!connection.connected())
        return;
    echoes.push_back({++echoesAsked, EventLoop::getInstance().now() + keepAliveFactor * hungerTime});
    watchNextEcho();
}

void CustomSocket::watchNextEcho() {
    if (echoes.empty())
        echoLimit.stop();
    else
        echoLimit.start(echoes.front().latest - EventLoop::getInstance().now(), {this, &CustomSocket::onEchoOverdue});
}

void CustomSocket::onEchoOverdue() {
    const bool isSilentSince = echoes.front().number > askedBeforeData;
    isSilentSince ? giveUpLink() : hearEcho();
}

void CustomSocket::hearEcho() {
    echoHeard = echoes.front().number;
    echoes.pop_front();
    watchNextEcho();
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(ANSWERED); });
}
