#include "battle/run/fightChecks.h"

#include "battle/run/MinorController.h"
#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"

bool isFreeOrWarns(int leftText) {
    const MinorController& run = MinorController::getInstance();
    if (run.isAskedFor()) // the fight is about to begin, and this may be an impatient second tap
        return false;
    return holdsOrWarns(run.isFree(), run.isLeft() ? leftText : otherBattleText);
}

bool hasTeamOrWarns(int warningText) {
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), warningText);
}
