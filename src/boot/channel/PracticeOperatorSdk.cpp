#include "boot/channel/PracticeOperatorSdk.h"

#include "engine/loop/EventLoop.h"

void PracticeOperatorSdk::login() {
    session = practiceSession;
    answer({"Login"});
}

void PracticeOperatorSdk::endSession() {
    session.clear();
    answer({"ExitSDK", sessionEnded});
}

void PracticeOperatorSdk::answer(Callback later) {
    EventLoop::getInstance().post({this, [this, later] { callback.send(later); }});
}
