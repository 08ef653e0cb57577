/*
 * Checks that the battle team has a member, with the caller's warning text.
 */
#include "battle/run/fightChecks.h"

#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"

bool hasTeamOrWarns(int warningText) {
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), warningText);
}
