/*
 * Checks a condition before a fight and hands the result back, showing a warning if it fails, so
 * that calls can be chained.
 */
#include "pvp/fightChecks.h"

#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"

bool holdsOrWarns(bool condition, int warningText) {
    if (!condition)
        warn(warningText);
    return condition;
}

bool hasTeamOrWarns(int warningText) {
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), warningText);
}
