// What the server has been asked and hasn't answered, in the order in which it went out. Two things hang on it:
// - It goes out again on the next link, unless anything at all has come since.
// - A hasty second tap doesn't ask for it once more, and so doesn't pay twice.
// What answers a request, its records tell (`CommandMap::answerTo`). Where they can't, an echo behind it stands for
// that.
#pragma once

#include "engine/app/Press.h"
#include "net/Message.h"
#include "net/Patience.h"

class Unanswered {
public:
    explicit Unanswered(Echoes& echoes) : echoes(echoes) {}

    // What is to be sent now. A request like one of the last tap's on the same control is held back, if the finger came
    // down before the player can have seen the answer, until its tap asks for something else too: then it wants another
    // thing, and all that goes with it. What lies further back doesn't count: a page may show a change before the
    // answer, and a tap in between has taken it back. A question closes with its answer, and a hasty player answers the
    // next one alike: then any control counts.
    std::vector<Command> admit(const Tap& tap, Command command);

    struct Request {
        Command command;
        int tap = 0; // that has asked for it, if any
    };
    void add(const Request& request, bool isOut);
    bool contains(const Command& command) const;
    bool isAwaited(int tap) const; // something that it has asked for, and not only for a moment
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
        Millis asked;
        std::optional<Millis> seen{}; // from when on the player can know that the wait for it is over
    };

    bool isOpen(const Entry& entry) const { return !entry.isAnswered && !entry.patience.isOver(echoes); }

    bool mayRepeat(const Tap& tap) const; // what the last tap has asked for

    // Whether the last tap has asked for it and was still waiting then: for it, or for the known answer to what it
    // asked for with it, since a quick answer may overtake a slow one.
    bool wasAwaited(const Bytes& frame, Millis time) const;

    void noteTheEndOfWaits();
    void askWhetherAllIsHeard(); // on a quiet link nothing else tells that no answer comes

    Echoes& echoes;
    std::vector<Entry> entries; // with all of the last tap, answered or not
    bool isReturning = false;

    Tap asking; // the last that has asked for anything new
    int newest = 0;
    std::vector<Command> heldBack; // of the newest
    Timer longWait;                // since the last tap that has asked
};
