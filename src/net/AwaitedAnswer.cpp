#include "net/AwaitedAnswer.h"

#include <algorithm>

AwaitedAnswer::AwaitedAnswer(Handler<bool> refused) : refused(std::move(refused)) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &AwaitedAnswer::onArrival});
    socket.addEventListener(CustomSocket::CONNECT, {this, &AwaitedAnswer::onLink});
    socket.addEventListener(CustomSocket::RESUMED, {this, &AwaitedAnswer::onResumed});
    echoes.heard.add({this, &AwaitedAnswer::onEcho});
}

void AwaitedAnswer::ask(Handler<> newQuestion, int answeredBy, std::vector<int> others) {
    await(answeredBy, std::move(others));
    question = std::move(newQuestion);
    question();
}

void AwaitedAnswer::await(int answeredBy, std::vector<int> others) {
    question = {};
    answer = answeredBy;
    otherAnswers = std::move(others);
    wait();
}

void AwaitedAnswer::end() {
    question = {};
    echoing.stop();
}

void AwaitedAnswer::wait() {
    echoing.repeat(Echoes::gap, {this, &AwaitedAnswer::askForEcho});
    patience = Patience(echoes.markHere());
}

// After a notice nothing else need come, so a server that sends no echoes would seem dead.
void AwaitedAnswer::askForEcho() {
    if (!patience.isNoticed() || echoes.doesServerEcho())
        echoes.markHere();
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
    if (isOther || Patience::isNotice(cmd))
        patience.noteNotice();
    if (isOther && isComing() && (!echoes.doesServerEcho() || patience.isOver(echoes)))
        giveUp();
}

void AwaitedAnswer::onEcho() {
    if (isComing() && patience.isOver(echoes))
        giveUp();
}

void AwaitedAnswer::giveUp() {
    echoing.stop();
    if (!patience.isNoticed())
        askForEcho(); // the link may be dead
    refused(patience.isNoticed());
}
