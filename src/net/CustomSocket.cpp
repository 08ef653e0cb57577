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
    for (const Command& command : tapRequests.take(*tap, {cmd, value})) {
        send(command);
        whenAnswered({this, [this, number = tap->number] { tapRequests.forget(number); }});
    }
}

void CustomSocket::send(const Command& command) {
    const auto& [cmd, value] = command;
    if (askedAlready && !askedAlready->insert(frameOf(cmd, value)).second)
        return;
    connection.sendMessage(cmd, value);
    if (connection.connected())
        hungerWait.start(hungerTime, {this, [this] { dispatchEventWith(DATA_HUNGRY); }});
    if (cmd != loginCommand && cmd != keepAliveCommand)
        addToHungerList(command);
}

void CustomSocket::whenAnswered(Handler<> told) {
    waiting.push_back({echoesAsked + 1, std::move(told)});
    echoDue.start(0, {this, &CustomSocket::askForDueEcho});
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
    ++catchingUp;
    whenAnswered({this, [this] { --catchingUp; }});
}

void CustomSocket::onConnect() {
    echoesAsked = echoesHeard = 0;
    resends = std::exchange(hungerList, {});
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(CONNECT); });
    tapRequests.forgetAllBut(resends);
    for (const Command& command : std::vector(resends)) {
        try {
            send(command);
        } catch (const std::exception& error) {
            SLOG::ERROR("command " + std::to_string(command.cmd) + " not sent again: " + error.what());
        }
    }
    for (Waiting& each : waiting)
        each.echo = 1;
    echoLimit.stop();
    askForDueEcho();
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
    if (cmd == keepAliveCommand)
        hearEchoes(std::min(echoesHeard + 1, echoesAsked));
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
    ++echoesAsked;
}

// One serves all who wait for it.
void CustomSocket::askForDueEcho() {
    if (!connection.connected() || waiting.empty())
        return;
    if (waiting.back().echo > echoesAsked)
        askForEcho();
    if (!echoLimit.running())
        limitEchoes();
}

void CustomSocket::limitEchoes() {
    echoLimit.start(keepAliveFactor * hungerTime, {this, [this] {
                                                       if (connection.connected())
                                                           hearEchoes(echoesAsked);
                                                   }});
}

void CustomSocket::hearEchoes(int count) {
    echoesHeard = count;
    const auto later = std::ranges::find_if(waiting, [&](const Waiting& each) { return each.echo > count; });
    const std::vector<Waiting> answered(waiting.begin(), later);
    waiting.erase(waiting.begin(), later);
    waiting.empty() ? echoLimit.stop() : limitEchoes();
    for (const Waiting& each : answered)
        each.told();
}
