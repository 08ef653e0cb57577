// A fight that the server still owes: the way into it, and later its script. Neither names the question that it
// answers, so `Requests` can't tell whether it still comes. This decides it, with the same `Patience`, and asks for
// echoes all the while, which also finds a link that has died.
//
//     script.await({this, [id] { sendAnyway(2000, id); }});
#pragma once

#include "net/CustomSocket.h"
#include "net/Patience.h"

class AwaitedAnswer : public Owner {
public:
    explicit AwaitedAnswer(Handler<bool> refused = {}); // nothing comes any more on this link; true if it was told so

    // Until `end`. The question is asked now, and again on each new link. Other answers count as a notice does, but
    // wait for no second echo.
    void await(Handler<> question, std::vector<int> otherAnswers = {});
    void askNoMore() { question = {}; } // it might be paid again, but what comes all the same is still awaited
    void end();

    bool isComing() const { return echoing.running(); }

private:
    void wait();
    void askForEcho();
    void onArrival(int cmd);
    void endIf(bool isOver);

    const Handler<bool> refused;
    Handler<> question;
    std::vector<int> otherAnswers;

    Echoes& echoes = CustomSocket::getInstance().echoes();
    Patience patience;
    Timer echoing;
};
