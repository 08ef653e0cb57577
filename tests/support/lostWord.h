// A link that dies at the worst moment: the server has done what it was asked for, and said something else since, so
// the client doesn't ask again. What came of it is to be seen on the next link all the same.
#pragma once

#include "practice/game/GameServer.h"
#include "practice/rules/economy.h"

inline void loseTheWordAbout(GameServer& game, const std::function<void()>& cause) {
    game.intercept = [&game](Session& session, const Request& request) {
        game.withhold([&] { session.serve(request); });
        return true;
    };
    cause();
    game.settle();
    game.intercept = {};
    purse::add(game.session(), Currency::gold, 1);
    game.settle();
    game.requests.clear();
    game.drop();
}
