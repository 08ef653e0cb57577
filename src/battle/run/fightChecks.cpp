#include "battle/run/fightChecks.h"

#include "battle/run/MinorController.h"
#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"

bool isFreeOrWarns(int warningText) {
    return holdsOrWarns(MinorController::getInstance().isFree(), warningText);
}

bool hasTeamOrWarns(int warningText) {
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), warningText);
}
