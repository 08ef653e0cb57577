// For changes that the player sees before the server has agreed.
// - A refusal names no request: the first that comes after a change asks the server how things are.
// - What was asked before a change, as on each new link, is answered without it. That answer is left out, and the
//   question asked again.
//
//     ShownFirst shownFirst{{this, &ItemController::askForBag}};
//
//     shownFirst.note(); // at each change
//     if (shownFirst.isAhead())
//         return; // at what the server tells
#pragma once

#include "net/Echoes.h"

class ShownFirst : public Owner {
public:
    explicit ShownFirst(Handler<> ask);

    void note();
    bool isAhead() const { return wasAhead && !echoes.isHeardUpTo(asked); }

private:
    void onArrival(int cmd);
    void onEcho();
    void askAgain();

    const Handler<> ask;
    Echoes& echoes;
    Echoes::Mark asked;
    bool isUnsure = false, wasAhead = false; // a new link asks for everything anyway
};
