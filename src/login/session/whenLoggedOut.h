// For whoever has something under way that must not outlast the session.
#pragma once

#include "engine/base/Handler.h"

// At every way back to the login: the player's or the server's, the channel's, and the reset after a long absence.
void whenLoggedOut(const Handler<>& handler);
