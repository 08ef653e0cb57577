#include "battle/run/fightChecks.h"

#include "battle/run/MinorController.h"
#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"

bool isFreeOrWarns(int leftText) {
    return holdsOrWarns(MinorController::getInstance().isFree(),
                        MinorController::isSceneShown() ? otherBattleText : leftText);
}

bool hasTeamOrWarns(int warningText) {
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), warningText);
}
