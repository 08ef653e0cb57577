/*
 * Logs in to the new player's and the veteran's realm and stops at what the login shows.
 */
#include "screens/Screen.h"

TEST_F(Screen, newPlayersHome) {
    login(Realm::newPlayer);
}

TEST_F(Screen, veteransHome) {
    login(Realm::veteran);
}
