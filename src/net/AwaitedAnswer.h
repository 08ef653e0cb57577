// A question that the player can't go on without. Any data ends the resending and the watch over the link, but the
// answer may still be lost with it: so until it has come, this watches the link, and asks again on the next.
#pragma once

#include "engine/base/Handler.h"
#include "engine/loop/Timer.h"

class AwaitedAnswer : public Owner {
public:
    AwaitedAnswer();

    void ask(Handler<> question, int answer = 0); // until this command comes, or `end`
    void end();

private:
    void watchLink();
    void onArrival(int cmd);
    void onResumed();

    Handler<> question;
    int answer = 0;
    Timer linkWatch;
};
