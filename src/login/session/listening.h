// Adding and removing a session's listeners from one list, so that the two can't drift apart.
// Plain functions over the client's one session.
#pragma once

#include "net/CustomSocket.h"

void setCommandListener(bool on, int cmd, const CommandHandler& handler); // never twice
void setSocketListener(bool on, std::string_view event, const EventHandler& handler);
