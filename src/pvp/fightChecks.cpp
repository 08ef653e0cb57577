#include "pvp/fightChecks.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "ui/modal/TipsManager.h"

bool holdsOrWarns(bool condition, int warningText) {
    if (!condition)
        TipsManager::show("WarnTip", LanguageConfig::Get(warningText));
    return condition;
}

bool hasTeamOrWarns() {
    constexpr int emptyTeamText = 993;
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), emptyTeamText);
}
