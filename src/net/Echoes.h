// Keep-alives, which most servers send back. Each marks a place in the stream of requests: once its echo is here, all
// that went out before it has been heard. And a link on which nothing at all follows one is dead.
//
//     const Echoes::Mark asked = echoes.markHere();
//     ... echoes.isHeardUpTo(asked)
//
// It always is in the end, whatever becomes of the link. A server may answer late, leave some keep-alives out, or all;
// an overdue echo then counts as heard. Many send it ahead of a slow answer: who must know whether that still comes has
// a `Patience`.
#pragma once

#include "engine/base/Signal.h"
#include "engine/loop/Timer.h"

#include <deque>
#include <functional>

class Echoes : public Owner {
public:
    static constexpr Millis longestWait = 6000; // for one echo
    static constexpr Millis gap = 1500;         // between two, while it matters whether the link lives

    struct Mark {
        int echo = 0;
    };

    explicit Echoes(std::function<bool()> sendKeepAlive); // false without a link

    Signal<> heard;    // an echo has come, or was left out
    Signal<> linkDied; // nothing has come since one was asked for

    Mark markHere();                          // behind all that is sent in this event
    Mark next() const { return {asked + 1}; } // the same, but only others ask for the echo
    Mark newestMark() const { return newest; }
    bool isHeardUpTo(const Mark& mark) const { return heardUpTo >= mark.echo; }
    void ask(); // at once

    bool doesServerEcho() const { return serverEchoes; } // on this link: only then its silence tells anything
    Millis linkLivedUntil() const;                       // as far as is known

    void onLink(); // what was asked for on the last one is asked for again
    void onLinkClosed();
    void onData();
    void onEcho();
    void forgetMarks(); // all count as heard

private:
    void watchNext();
    void watchSilence();
    void onOverdue();
    void hear();
    void onQuiet();

    struct Awaited {
        int number;
        Millis latest;
    };

    const std::function<bool()> sendKeepAlive;
    std::deque<Awaited> awaited; // on this link
    int asked = 0, heardUpTo = 0;
    int askedBeforeData = 0; // when the last data came
    Mark newest;
    bool serverEchoes = false;
    Millis dataTime = 0;
    Timer due, limit, quiet;
};
