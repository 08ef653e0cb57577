// The requests of the team battles between servers.
#pragma once

#include "net/CustomSocket.h"
#include "ui/mvc/MGController.h"

class PvpTeamOverServerCtr : public Controller<PvpTeamOverServerCtr> {
public:
    void toFight() { _Socket.sendMessage(5507); } // starts the room's fight
};
