/*
 * Holds the connection and brings it back when it fails. An error leads to `giveUp`, which closes
 * the link and probes the server; if it can be reached and an attempt is left, `start` connects
 * again, else `gone` is sent. After `close`, `isWanted` is false and errors start nothing.
 */
#include "net/ServerLink.h"

namespace {

constexpr int maxAttempts = 4;
constexpr Millis pauseTime = 2000;

} // namespace

bool ServerLink::inStrictOrder = false;

ServerLink::ServerLink() {
    connection.addEventListener(CustomSingleSocket::SOCKET_DATA, {this, &ServerLink::endHunger});
    connection.addEventListener(CustomSingleSocket::SOCKET_ERROR, {this, &ServerLink::onError});
}

void ServerLink::start(std::string_view toIp, int toPort) {
    isWanted = true;
    if (connection.connected())
        return;
    pause.stop();
    probe.stop();
    ip = std::string(toIp);
    port = toPort;
    connection.start(ip, port);
}

void ServerLink::close() {
    isWanted = false;
    pause.stop();
    probe.stop();
    stop();
}

void ServerLink::giveUp() {
    stop();
    bringBack();
}

void ServerLink::bringBack() {
    if (!connection.connected())
        probe.start(ip, port, {this, &ServerLink::onProbeAnswer});
}

void ServerLink::bringBackSoon() {
    if (mayComeBack())
        pause.start(pauseTime, {this, &ServerLink::bringBack});
}

void ServerLink::send(int cmd, const Message& value) {
    connection.sendMessage(cmd, value);
    // Without a link the send has ended in an error, and there is no answer to time.
    if (connection.connected())
        hunger.start(hungerTime, {this, [this] { hungry.send(); }});
}

void ServerLink::onError(Event& event) {
    const bool isRecovering = probe.running() || connection.connecting();
    const bool isOnlyASend = event.data.get<SocketError>().code == SocketError::NotConnected;
    // A command sent during a recovery fails too, but must not break off the probe or the
    // connecting under way.
    if (isWanted && !(isRecovering && isOnlyASend))
        giveUp();
}

void ServerLink::onProbeAnswer(bool reachable) {
    if (reachable && connection.connected())
        return;
    if (reachable && mayComeBack()) {
        // Four reachable answers use up the attempts; at the fifth the link is given up until
        // `allowNewAttempts`.
        ++attempts;
        return start(ip, port);
    }
    close();
    gone.send();
}

bool ServerLink::mayComeBack() const {
    return !inStrictOrder && attempts < maxAttempts;
}

void ServerLink::stop() {
    hunger.stop();
    connection.close();
    // Sent last, so that listeners find the connection closed already.
    closed.send();
}
