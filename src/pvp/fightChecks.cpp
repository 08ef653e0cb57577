#include "pvp/fightChecks.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "ui/modal/TipsManager.h"

void showWarning(int text) {
    TipsManager::show("WarnTip", LanguageConfig::Get(text));
}

bool holdsOrWarns(bool condition, int warningText) {
    if (!condition)
        showWarning(warningText);
    return condition;
}

bool hasTeamOrWarns(int warningText) {
    return holdsOrWarns(!YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).empty(), warningText);
}
