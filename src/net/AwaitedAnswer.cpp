/*
 * Watches whether an answer that the server owes can still arrive, and calls refused when it
 * can't. await starts a repeating request for echoes and then asks the question; arriving commands
 * and heard echoes both lead to endIf, which decides. The running timer is itself the sign of
 * waiting, so stopping it ends the wait.
 */
#include "net/AwaitedAnswer.h"

#include <algorithm>

AwaitedAnswer::AwaitedAnswer(Handler<bool> refused) : refused(std::move(refused)) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &AwaitedAnswer::onArrival});
    socket.addEventListener(CustomSocket::CONNECT, {this, [this] {
                                                        if (isComing())
                                                            wait(); // whatever the socket sends again is answered here
                                                    }});
    socket.addEventListener(CustomSocket::RESUMED, {this, [this] {
                                                        if (question)
                                                            await(question);
                                                    }});
    echoes.heard.add({this, [this] { endIf(patience.isOver(echoes)); }});
}

void AwaitedAnswer::await(Handler<> newQuestion, std::vector<int> others) {
    question = std::move(newQuestion);
    otherAnswers = std::move(others);
    // Set up before the question runs, so isComing already holds inside it.
    wait();
    question();
}

void AwaitedAnswer::end() {
    question = {};
    echoing.stop();
}

void AwaitedAnswer::wait() {
    echoing.repeat(Echoes::gap, {this, &AwaitedAnswer::askForEcho});
    // A fresh Patience also forgets any notice from before.
    patience = Patience(echoes.markHere());
}

// After a notice nothing else need come, so a server that sends no echoes would seem dead.
void AwaitedAnswer::askForEcho() {
    if (!patience.isNoticed() || echoes.doesServerEcho())
        echoes.markHere();
}

void AwaitedAnswer::onArrival(int cmd) {
    const bool isOther = std::ranges::count(otherAnswers, cmd) > 0;
    if (isOther || Patience::isNotice(cmd))
        patience.noteNotice();
    // A plain notice never ends the wait here. Another answer does so at once if the server sends
    // no echoes, and otherwise only when patience is over.
    endIf(isOther && (!echoes.doesServerEcho() || patience.isOver(echoes)));
}

void AwaitedAnswer::endIf(bool isOver) {
    if (!isOver || !isComing())
        return;
    // Stopped before refused is called, so that handler may start a new wait without losing it.
    // The question is kept, and RESUMED asks it again unless end or askNoMore has cleared it.
    echoing.stop();
    if (!patience.isNoticed())
        askForEcho(); // the link may be dead
    refused(patience.isNoticed());
}
