// Gives the rankings, shops, invitations and the boss tower their places in the main screen's start.
#pragma once

void joinRaces();
