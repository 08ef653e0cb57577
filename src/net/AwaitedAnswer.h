// Something that the server still owes: the way into a fight, its script, a battle's record, a result. It alone decides
// whether that still comes, with the `Patience` that all requests have. A request that other commands may answer names
// them. They count as a notice does, but wait for no second echo.
//
//     script.ask({this, [id] { _Socket.sendAnyway(2000, id); }}, 2000);
//
// Echoes are asked for all the while, which also finds a link that has died. Any data ends the resending of the
// socket, so the question is asked again on each new link.
#pragma once

#include "net/CustomSocket.h"
#include "net/Patience.h"

class AwaitedAnswer : public Owner {
public:
    explicit AwaitedAnswer(Handler<bool> refused = {}); // nothing comes any more on this link; true if it was told so

    // Until this command comes, or `end`. The others tell that it doesn't.
    void ask(Handler<> question, int answer = 0, std::vector<int> others = {});
    void await(int answer = 0, std::vector<int> others = {}); // what has been asked, and might be paid again
    void askNoMore() { question = {}; }                       // likewise, but what comes all the same is still awaited
    void end();

    bool isComing() const { return echoing.running(); }
    bool isRefused() const { return question && !isComing(); } // until it is asked for again, on the next link

private:
    void wait();
    void askForEcho();
    void onLink();
    void onResumed();
    void onArrival(int cmd);
    void onEcho();
    void giveUp();

    const Handler<bool> refused;
    Handler<> question;
    int answer = 0;
    std::vector<int> otherAnswers;

    Echoes& echoes = CustomSocket::getInstance().echoes();
    Patience patience;
    Timer echoing;
};
