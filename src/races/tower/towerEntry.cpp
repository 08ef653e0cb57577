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

void fightFor(int agreedPrice, int floorId) {
    const std::optional<int> price = SignTowerManager::getInstance().priceOfNextEntry();
    if (price && *price <= agreedPrice && hasDiamondsOrAsks(*price))
        fight(floorId);
}

} // namespace

void enterTowerFloor(int floorId) {
    const std::optional<int> price = SignTowerManager::getInstance().priceOfNextEntry();
    if (!price || !MinorController::getInstance().isFreeOrWarns())
        return;
    if (*price <= 0)
        return fight(floorId);
    askYesOrNo(LanguageConfig::substitute(priceQuestionText, *price),
               {nullptr, [floorId, agreed = *price] { fightFor(agreed, floorId); }});
}
