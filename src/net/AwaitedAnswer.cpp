#include "net/AwaitedAnswer.h"

#include "net/CustomSocket.h"

namespace {

constexpr Millis watchGap = 3000;

} // namespace

AwaitedAnswer::AwaitedAnswer() {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &AwaitedAnswer::onArrival});
    socket.addEventListener(CustomSocket::RESUMED, {this, &AwaitedAnswer::onResumed});
}

void AwaitedAnswer::ask(Handler<> asked, int answeredBy) {
    question = std::move(asked);
    answer = answeredBy;
    linkWatch.repeat(watchGap, {this, &AwaitedAnswer::watchLink});
    question();
}

void AwaitedAnswer::end() {
    question = {};
    linkWatch.stop();
}

void AwaitedAnswer::watchLink() {
    CustomSocket::getInstance().markHere();
}

void AwaitedAnswer::onArrival(int cmd) {
    if (cmd == answer)
        end();
}

void AwaitedAnswer::onResumed() {
    question();
}
