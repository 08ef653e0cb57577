#include "races/tower/towerEntry.h"

#include "battle/run/MinorController.h"
#include "battle/run/fightChecks.h"
#include "core/tables/LanguageConfig.h"
#include "pages/rechargeQuestion.h"
#include "races/tower/SignTowerController.h"
#include "races/tower/SignTowerManager.h"
#include "tips/question.h"

namespace {

constexpr int noTeamText = 1907, priceQuestionText = 1915;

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
    if (!MinorController::getInstance().isFreeOrWarns())
        return;
    const int price = SignTowerManager::getInstance().priceOfNextEntry();
    if (price <= 0)
        return fight(floorId);
    askYesOrNo(LanguageConfig::substitute(priceQuestionText, price),
               {nullptr, [floorId] { fightIfAffordable(floorId); }});
}
