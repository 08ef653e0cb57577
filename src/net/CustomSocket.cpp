#include "net/CustomSocket.h"

#include "core/log/SLOG.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

namespace {

constexpr int loginCommand = 100; // whoever logs in sends it on each link
constexpr int keepAliveCommand = 106;

} // namespace

CustomSocket& CustomSocket::getInstance() {
    static auto& instance = forever(new CustomSocket);
    return instance;
}

CustomSocket::CustomSocket()
    : echoes_([this] {
          if (!mainSocket().connected())
              return false;
          mainSocket().sendMessage(keepAliveCommand, Int8(0));
          return true;
      }) {
    mainSocket().addEventListener(CustomSingleSocket::CONNECT, {this, &CustomSocket::onConnect});
    mainSocket().addEventListener(CustomSingleSocket::SOCKET_DATA, {this, &CustomSocket::onData});
    mainSocket().arrived.add(
        {this, [this](int cmd) { cmd == keepAliveCommand ? echoes_.onEcho() : unanswered.onArrival(cmd); }});
    link.closed.add({&echoes_, &Echoes::onLinkClosed});
    link.closed.add({this, [this] { unanswered.onLinkLost(); }});
    link.hungry.add({this, [this] { dispatchEventWith(DATA_HUNGRY); }});
    link.gone.add({this, [this] { dispatchEventWith(SOCKET_ERROR, 1); }});
    echoes_.linkDied.add({&link, &ServerLink::giveUp});
    echoes_.heard.add({this, [this] { unanswered.forgetAnswered(); }});
}

void CustomSocket::sendMessage(int cmd, const Message& value) {
    const int tap = Engine::getInstance().currentTap();
    Engine::getInstance().awaitAnswer([this, tap] { return unanswered.isAwaited(tap); });
    send({{cmd, value}, tap});
}

void CustomSocket::sendAnyway(int cmd, const Message& value) {
    send({{cmd, value}});
}

void CustomSocket::send(const Unanswered::Request& request) {
    const auto& [cmd, value] = request.command;
    if (isResuming && unanswered.contains(request.command))
        return;
    link.send(cmd, value);
    if (cmd != loginCommand)
        unanswered.add(request, mainSocket().connected());
}

void CustomSocket::close() {
    link.close();
}

void CustomSocket::setCheckMessage() {
    echoes_.ask();
    link.endHunger();
}

void CustomSocket::clearHungerList() {
    unanswered.clear();
    echoes_.forgetMarks(); // what is neither answered nor sent again is waited for no more
}

void CustomSocket::resume() {
    isResuming = true;
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(RESUMED); });
    isResuming = false;
    unanswered.endReturn();
    resumed = echoes_.markHere();
}

void CustomSocket::onConnect() {
    unanswered.onLinkLost();
    unanswered.beginReturn();
    echoes_.onLink();
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(CONNECT); });
    for (const Unanswered::Request& lost : unanswered.takeLost()) {
        try {
            send(lost);
        } catch (const std::exception& error) {
            SLOG::ERROR("command " + std::to_string(lost.command.cmd) + " not sent again: " + error.what());
        }
    }
}

void CustomSocket::onData() {
    unanswered.onData();
    echoes_.onData();
}
