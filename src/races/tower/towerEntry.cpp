/*
 * Takes a touch on a floor to its fight. An entry without a price goes straight to the last
 * checks, while a priced one is put to the player first.
 */
#include "races/tower/towerEntry.h"

#include "battle/run/MinorController.h"
#include "battle/run/fightChecks.h"
#include "core/tables/LanguageConfig.h"
#include "pages/rechargeQuestion.h"
#include "races/tower/SignTowerController.h"
#include "races/tower/SignTowerManager.h"
#include "tips/ifUnchanged.h"
#include "tips/question.h"

namespace {

constexpr int noTeamText = 1907, priceQuestionText = 1915;

std::optional<int> price() {
    return SignTowerManager::getInstance().priceOfNextEntry();
}

void fight(int floorId) {
    // The price is read anew here. The checks run in order, so a player who fails the first is not
    // told about the team as well.
    if (hasDiamondsOrAsks(*price()) && hasTeamOrWarns(noTeamText))
        SignTowerController::getInstance().toFight(floorId);
}

} // namespace

// Today's entries must be known before this is called, as `price()` is empty until then and is
// read here without a test.
void enterTowerFloor(int floorId) {
    if (!MinorController::getInstance().isFreeOrWarns())
        return;
    if (*price() <= 0)
        return fight(floorId);
    // If the price has changed by the time of the answer, say from 50 to 100, the way in starts
    // again and asks with the new one.
    askYesOrNo(LanguageConfig::substitute(priceQuestionText, *price()),
               ifUnchanged(&price, {nullptr, [floorId] { fight(floorId); }},
                           {nullptr, [floorId] { enterTowerFloor(floorId); }}));
}
