// All that the server has been asked, in the order in which it went out. Each question is open until it is answered,
// refused or lost:
// - What comes answers the oldest that it can answer (`CommandMap::answerTo`). Where nothing can, an echo stands for
// it.
// - A notice names no question. It refuses the oldest that a tap has led to or that somebody waits for, else the oldest of
//   all, unless that is answered before the next echo all the same.
// - What isn't answered in six seconds is lost. So is, with its link, what anything has followed there: the server may
//   have done it. All else goes out again on the next link, and stays open.
#pragma once

#include "net/Message.h"
#include "net/Patience.h"

#include <optional>
#include <vector>

class Requests;

struct Question {
    Command command;
    int tap = 0; // that has led to it, if any

    Bytes frame{};
    int answer = 0; // the command that brings it, if it is known
    Patience patience{};
    bool isOut = false;    // on the present link
    bool mayBeLost = true; // nothing has come since
    bool isOpen = false;

    Requests* requests = nullptr;
    Handler<> answered{};
    Handler<bool> unanswered{};
};

class Requests {
public:
    using Questions = std::vector<Ref<Question>>;

    explicit Requests(Echoes& echoes) : echoes(echoes) {}

    void add(const Ref<Question>& question, bool isOut);
    bool isAwaited(int tap) const; // something that it has led to
    bool answers(int cmd) const { return answering == cmd; }
    void takeBack(int cmd); // it doesn't go out again
    void clear();

    void findOut(); // whether answers still come: on a quiet link nothing else would tell that there are none
    void onData();
    void onArrival(int cmd);
    void endOverdue();

    void onLinkLost();
    Questions takeUnsent(); // to go out on the new link

    // What has gone out on a new link is remembered until the session goes on.
    void beginReturn() { returning.emplace(); }
    Ref<Question> findSent(const Command& command) const;
    void endReturn() { returning.reset(); }
    void endLost(); // since it does

private:
    Echoes& echoes;
    Questions open;
    Questions lost; // with the last link
    std::optional<Questions> returning;
    int answering = 0; // the question whose answer has just come
    Timer longWait;    // since the last one whose answer somebody waits for
};
