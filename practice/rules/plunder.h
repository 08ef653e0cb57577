// Robbing the cast for gold and trophies, being robbed in turn, and the week's standing.
#pragma once

class Session;

namespace plunder {

int robberiesWon(Session& session); // ever, revenges included

} // namespace plunder
