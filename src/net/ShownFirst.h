// For changes that the player sees before the server has agreed.
// - A refusal names no request: the first that comes after a change asks the server how things are.
// - What was asked before a change is answered without it. What that answer says of the changed thing is left out, and
//   the server asked how things are once all older answers are here.
//
//     ShownFirst shownFirst{{this, &ItemController::askForBag}};
//
//     shownFirst.note(item.world_id); // at each change
//     if (!shownFirst.leavesOut(item.world_id))
//         store(item); // as the server tells it
#pragma once

#include "net/Echoes.h"

#include <map>

class ShownFirst : public Owner {
public:
    explicit ShownFirst(Handler<> ask);

    void note(int id = 0);      // 0 for a list as a whole
    bool leavesOut(int id = 0); // what comes of this thing just now, and has it asked for again

private:
    struct Change {
        Echoes::Mark before;    // behind the older questions
        bool isLeftOut = false; // from an answer to them
    };

    void forget();
    void onArrival(int cmd);
    void onEcho();
    void askAgain();

    const Handler<> ask;
    Echoes& echoes;
    Echoes::Mark asked; // for everything
    std::map<int, Change> ahead;
    bool isUnsure = false; // a new link asks for everything anyway
};
