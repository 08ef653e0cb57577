/*
 * Joins the link, its echoes and the open questions into one session. A command becomes a
 * `Question`, goes to the link and is then kept by the requests. What arrives goes to the echoes
 * if it is a keep-alive, else to the requests. On a new link `onConnect` sends again what is still
 * unsent, and `resume` or `beginAnew` ends the memory of what went out on it.
 */
#include "net/CustomSocket.h"

#include "core/log/SLOG.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "net/Requests.h"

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
      }),
      requests(std::make_unique<Requests>(echoes_)) {
    mainSocket().addEventListener(CustomSingleSocket::CONNECT, {this, &CustomSocket::onConnect});
    mainSocket().addEventListener(CustomSingleSocket::SOCKET_DATA, {this, &CustomSocket::onData});
    mainSocket().arrived.add(
        {this, [this](int cmd) { cmd == keepAliveCommand ? echoes_.onEcho() : requests->onArrival(cmd); }});
    link.closed.add({&echoes_, &Echoes::onLinkClosed});
    link.closed.add({this, [this] { requests->onLinkLost(); }});
    link.hungry.add({this, [this] { dispatchEventWith(DATA_HUNGRY); }});
    link.gone.add({this, [this] { dispatchEventWith(SOCKET_ERROR, 1); }});
    echoes_.linkDied.add({&link, &ServerLink::giveUp});
    echoes_.heard.add({this, [this] { requests->endOverdue(); }});
}

CustomSocket::~CustomSocket() = default;

Asked CustomSocket::sendMessage(int cmd, const Message& value) {
    const int tap = Engine::getInstance().currentTap();
    // Holds as long as an open question carries this tap, so a tap that led to two commands waits
    // for both.
    Engine::getInstance().awaitAnswer([this, tap] { return requests->isAwaited(tap); });
    return send(std::make_shared<Question>(Question{{cmd, value}, tap}));
}

Asked CustomSocket::sendAnyway(int cmd, const Message& value) {
    return send(std::make_shared<Question>(Question{{cmd, value}}));
}

Asked CustomSocket::send(const Ref<Question>& question) {
    const auto& [cmd, value] = question->command;
    if (const Ref<Question> sent = isResuming ? requests->findSent(question->command) : nullptr)
        return Asked(sent);
    // The send comes first: if it throws, no question is kept. `connected()` is read after it, so
    // a command that found no link is kept as unsent for `onConnect`. The login is not kept, or it
    // would go out twice on the next link.
    link.send(cmd, value);
    if (cmd != loginCommand)
        requests->add(question, mainSocket().connected());
    return Asked(question);
}

bool CustomSocket::answers(int cmd) const {
    return requests->answers(cmd);
}

void CustomSocket::close() {
    link.close();
}

void CustomSocket::setCheckMessage() {
    echoes_.ask();
    link.endHunger();
}

void CustomSocket::addToHungerList(const Command& command) {
    requests->add(std::make_shared<Question>(Question{command}), false);
}

void CustomSocket::takeBack(int cmd) {
    requests->takeBack(cmd);
}

void CustomSocket::clearHungerList() {
    requests->clear();
    echoes_.forgetMarks(); // what is neither answered nor sent again is waited for no more
}

void CustomSocket::beginAnew() {
    requests->endReturn();
}

void CustomSocket::resume() {
    isResuming = true;
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(RESUMED); });
    isResuming = false;
    requests->endReturn();
    // Marked after the listeners have asked, so that `isCatchingUp` covers their questions too.
    resumed = echoes_.markHere();
    requests->endLost();
}

void CustomSocket::onConnect() {
    requests->onLinkLost();
    requests->beginReturn();
    echoes_.onLink();
    EventLoop::getInstance().runEvent([this] { dispatchEventWith(CONNECT); });
    // Taken only now: what the `connect` listeners have sent is out already and not among these.
    for (const Ref<Question>& question : requests->takeUnsent()) {
        try {
            send(question);
        } catch (const std::exception& error) {
            SLOG::ERROR("command " + std::to_string(question->command.cmd) + " not sent again: " + error.what());
        }
    }
}

void CustomSocket::onData() {
    // The requests come first, so that with a server that echoes they still judge by the time of
    // the data before. A question asked at 0, with data last at 100 ms, isn't ended when data
    // comes at 7000 ms, which may hold its answer.
    requests->onData();
    echoes_.onData();
}
