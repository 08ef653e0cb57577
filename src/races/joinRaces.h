// Gives the rankings, shops and invitations their places in the main screen's start.
#pragma once

void joinRaces();
