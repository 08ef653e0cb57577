// What the server has been asked and hasn't answered, in the order in which it went out. It goes out again on the next
// link, unless anything at all has come since. And a tap in the place of the one that has asked waits for its answer.
// What answers a request, its records tell (`CommandMap::answerTo`). Where they can't, an echo behind it stands for
// that.
#pragma once

#include "net/Message.h"
#include "net/Patience.h"

class Unanswered {
public:
    explicit Unanswered(Echoes& echoes) : echoes(echoes) {}

    struct Request {
        Command command;
        int tap = 0; // that has asked for it, if any
    };
    void add(const Request& request, bool isOut);
    bool contains(const Command& command) const;
    bool isAwaited(int tap) const; // something that it has asked for
    void takeBack(int cmd);        // it doesn't go out again
    void clear();

    void onData();
    void onArrival(int cmd);
    void forgetAnswered();

    void onLinkLost(); // what it may have carried to the server is no longer waited for

    // On a new link, all that has gone out there is remembered until the session goes on, answered or not.
    void beginReturn() { isReturning = true; }
    std::vector<Request> takeLost(); // to go out again
    void endReturn() { isReturning = false; }

private:
    struct Entry {
        Request request;
        Bytes frame;
        int answer; // the command that brings it, if it is known
        Patience patience;
        bool mayBeLost = true; // nothing has come since
        bool isOut;            // on the present link
        bool isAnswered = false;
    };

    bool isOpen(const Entry& entry) const { return !entry.isAnswered && !entry.patience.isOver(echoes); }

    void askWhetherAllIsHeard(); // on a quiet link nothing else tells that no answer comes

    Echoes& echoes;
    std::vector<Entry> entries;
    bool isReturning = false;
    Timer longWait; // since the last tap that has asked
};
