// An account's village, for the rules of its town and of its expeditions. Timers are times in the state: whoever takes
// hold of the village first finishes the buildings that are due, and tells the client.
#pragma once

#include "practice/game/Kept.h"
#include "village/villageRules.h"

struct VillageState {
    List<SCMD5020Info> buildings;
    int lastBuildingId = 0;
    List<SCMD5000Info> expeditions;
    SCMD5030 tools;
};
BOOST_DESCRIBE_STRUCT(VillageState, (), (buildings, lastBuildingId, expeditions, tools))

class Village : public Kept<VillageState> {
public:
    static const VillageTables& tables();

    explicit Village(Session& session);

    SCMD5028 rates() const; // of the active combos
    void finishDueBuildings();
    void tellTown();
    void tellExpeditions();

private:
    bool openDungeons(); // false when the town hall opens no new one

    Session& session;
};
