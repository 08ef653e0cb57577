#include "net/AwaitedAnswer.h"

#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"

namespace {

constexpr int noticeCommand = 9002;
constexpr Millis echoGap = 3000, patience = 2 * echoGap;

void askForEcho() {
    CustomSocket::getInstance().markHere();
}

} // namespace

AwaitedAnswer::AwaitedAnswer(Handler<bool> refused) : refused(std::move(refused)) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &AwaitedAnswer::onArrival});
    socket.addEventListener(CustomSocket::ANSWERED, {this, &AwaitedAnswer::onEcho});
    socket.addEventListener(CustomSocket::CONNECT, {this, &AwaitedAnswer::onLink});
    socket.addEventListener(CustomSocket::RESUMED, {this, &AwaitedAnswer::onResumed});
}

void AwaitedAnswer::ask(Handler<> asked, int answeredBy) {
    question = std::move(asked);
    answer = answeredBy;
    wait();
    question();
    askForEcho();
}

void AwaitedAnswer::end() {
    question = {};
    echoes.stop();
}

void AwaitedAnswer::wait() {
    echoes.repeat(echoGap, &askForEcho);
    since = EventLoop::getInstance().now();
    isNoticed = false;
}

// Whatever the socket sends again is answered here.
void AwaitedAnswer::onLink() {
    if (isComing())
        wait();
}

void AwaitedAnswer::onResumed() {
    if (question)
        ask(question, answer);
}

void AwaitedAnswer::onArrival(int cmd) {
    if (cmd == answer)
        end();
    isNoticed |= cmd == noticeCommand;
}

void AwaitedAnswer::onEcho() {
    const bool isOverdue = CustomSocket::getInstance().livedUntil() - since >= patience;
    if (!isComing() || !(isNoticed || isOverdue))
        return;
    echoes.stop();
    if (!isNoticed)
        askForEcho(); // the link may be dead
    refused(isNoticed);
}
