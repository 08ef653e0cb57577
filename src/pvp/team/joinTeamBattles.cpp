/*
 * Registers how `PvpTeamOverServerCtr` is made in its start-up slot, and the request for its team
 * list that `ReconnectRefresh` keeps under `TeamRooms`.
 */
#include "pvp/team/joinTeamBattles.h"

#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"
#include "pvp/team/PvpTeamOverServerCtr.h"

void joinTeamBattles() {
    fillSlot(ControllerSlot::PvpTeamOverServerCtr, [] { PvpTeamOverServerCtr::getInstance(); });
    ReconnectRefresh::getInstance().fill(ReconnectRefresh::TeamRooms,
                                         {nullptr, [] { PvpTeamOverServerCtr::getInstance().toGetTeamList(); }});
}
