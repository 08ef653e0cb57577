#include "net/AwaitedAnswer.h"

#include "engine/loop/EventLoop.h"

namespace {

constexpr int noticeCommand = 9002;
constexpr Millis patience = 6000;

} // namespace

AwaitedAnswer::AwaitedAnswer(Handler<bool> refused) : refused(std::move(refused)) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &AwaitedAnswer::onArrival});
    socket.addEventListener(CustomSocket::ANSWERED, {this, &AwaitedAnswer::onEcho});
    socket.addEventListener(CustomSocket::CONNECT, {this, &AwaitedAnswer::onLink});
    socket.addEventListener(CustomSocket::RESUMED, {this, &AwaitedAnswer::onResumed});
}

void AwaitedAnswer::ask(Handler<> newQuestion, int answeredBy, std::vector<int> others) {
    question = std::move(newQuestion);
    answer = answeredBy;
    otherAnswers = std::move(others);
    wait();
    question();
}

void AwaitedAnswer::end() {
    question = {};
    echoes.stop();
}

void AwaitedAnswer::wait() {
    echoes.repeat(CustomSocket::echoGap, {this, &AwaitedAnswer::askForEcho});
    asked = CustomSocket::getInstance().markHere();
    since = EventLoop::getInstance().now();
    isNoticed = false;
}

// After a notice nothing else need come, so a server that sends no echoes would seem dead.
void AwaitedAnswer::askForEcho() {
    if (CustomSocket& socket = CustomSocket::getInstance(); !isNoticed || socket.hasEchoed())
        socket.markHere();
}

// Whatever the socket sends again is answered here.
void AwaitedAnswer::onLink() {
    if (isComing())
        wait();
}

void AwaitedAnswer::onResumed() {
    if (question)
        ask(question, answer, otherAnswers);
}

void AwaitedAnswer::onArrival(int cmd) {
    if (cmd == answer)
        end();
    const bool isOther = std::ranges::count(otherAnswers, cmd) > 0;
    isNoticed |= isOther || cmd == noticeCommand;
    if (const CustomSocket& socket = CustomSocket::getInstance();
        isOther && isComing() && (!socket.hasEchoed() || socket.isAnsweredUpTo(asked)))
        giveUp();
}

void AwaitedAnswer::onEcho() {
    const CustomSocket& socket = CustomSocket::getInstance();
    const bool isOverdue = socket.livedUntil() - since >= patience;
    if (isComing() && socket.isAnsweredUpTo(asked) && (isNoticed || isOverdue))
        giveUp();
}

void AwaitedAnswer::giveUp() {
    echoes.stop();
    if (!isNoticed)
        askForEcho(); // the link may be dead
    refused(isNoticed);
}
