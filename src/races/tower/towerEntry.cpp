#include "races/tower/towerEntry.h"

#include "battle/run/MinorController.h"
#include "battle/run/fightChecks.h"
#include "core/tables/LanguageConfig.h"
#include "pages/rechargeQuestion.h"
#include "races/tower/SignTowerController.h"
#include "races/tower/SignTowerManager.h"
#include "tips/question.h"
#include "tips/warn.h"

namespace {

constexpr int runUnderWayText = 992, noTeamText = 1907, priceQuestionText = 1915;

void fight(int floorId) {
    if (hasTeamOrWarns(noTeamText))
        SignTowerController::getInstance().toFight(floorId);
}

void fightIfAffordable(int floorId) {
    if (hasDiamondsOrAsks(SignTowerManager::getInstance().priceOfNextEntry()))
        fight(floorId);
}

} // namespace

void enterTowerFloor(int floorId) {
    if (!MinorController::getInstance().isFree()) // the server would take an entry for a fight that cannot begin
        return warn(runUnderWayText);
    const int price = SignTowerManager::getInstance().priceOfNextEntry();
    if (price <= 0)
        return fight(floorId);
    askYesOrNo(LanguageConfig::substitute(priceQuestionText, price),
               {nullptr, [floorId] { fightIfAffordable(floorId); }});
}
