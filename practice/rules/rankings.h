// Where the player and the cast stand against each other, by their real values.
#pragma once

class Session;

namespace rankings {

int placeByPower(Session& session, int accountId); // from 1
void pushTitles(Session& session);                 // the player's own: the best of each ranking

} // namespace rankings
