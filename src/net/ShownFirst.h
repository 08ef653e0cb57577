// For changes that the player sees before the server has agreed. A refusal names no request: the first that comes after
// a change asks the server how things are.
//
//     ShownFirst shownFirst{{this, &ItemController::askForBag}};
//
//     shownFirst.note(); // at each change
#pragma once

#include "engine/base/Handler.h"

class ShownFirst : public Owner {
public:
    explicit ShownFirst(Handler<> ask);

    void note() { isUnsure = true; }

private:
    void onArrival(int cmd);

    const Handler<> ask;
    bool isUnsure = false; // a new link asks for everything anyway
};
