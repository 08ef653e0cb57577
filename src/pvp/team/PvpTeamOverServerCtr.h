// The requests of the team battles between servers.
#pragma once

#include "core/fields/wireIntegers.h"
#include "net/CustomSocket.h"
#include "ui/mvc/MGController.h"

class PvpTeamOverServerCtr : public Controller<PvpTeamOverServerCtr> {
public:
    void toJoin(int roomId) { _Socket.sendMessage(5503, Int32(roomId)); }
    void toFight() { _Socket.sendMessage(5507); } // starts the room's fight
};
