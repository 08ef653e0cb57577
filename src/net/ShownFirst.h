// For changes that the player sees before the server has agreed.
// - A refusal names no request: the first that comes after a change asks the server how things are.
// - What was asked before a change, as on each new link, is answered without it. What that answer says of the changed
//   thing is left out, and the question asked again.
//
//     ShownFirst shownFirst{{this, &ItemController::askForBag}};
//
//     shownFirst.note(item.world_id); // at each change
//     if (!shownFirst.isAhead(item.world_id))
//         store(item); // as the server tells it
#pragma once

#include "net/Echoes.h"

#include <set>

class ShownFirst : public Owner {
public:
    explicit ShownFirst(Handler<> ask);

    void note(int id = 0); // 0 for a list as a whole
    bool isAhead(int id = 0) const { return ahead.contains(id); }

private:
    void forget();
    void onArrival(int cmd);
    void onEcho();
    void askAgain();

    const Handler<> ask;
    Echoes& echoes;
    Echoes::Mark asked;
    std::set<int> ahead;   // changed since then, before the answer
    bool isUnsure = false; // a new link asks for everything anyway
};
