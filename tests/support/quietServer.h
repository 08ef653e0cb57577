// A server that carries these orders out, and tells what has come of them only when it is asked.
#pragma once

#include "practice/game/GameServer.h"

#include <algorithm>

inline void keepQuietAbout(GameServer& game, std::vector<int> orders) {
    game.intercept = [&game, orders = std::move(orders)](Session& session, const Request& request) {
        if (std::ranges::count(orders, request.cmd) == 0)
            return false;
        game.withhold([&] { session.serve(request); });
        return true;
    };
}
