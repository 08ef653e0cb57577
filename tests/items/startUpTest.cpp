/*
 * Logs in once and checks that the bag, the team and the currencies have arrived, then buys energy
 * through the dialog.
 */
#include "Walk.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "items/economy/EnergyBuyMgr.h"
#include "ui/modal/Alert.h"

namespace {

using ItemsWalk = Walk;

TEST_F(ItemsWalk, ALoginBringsBagHeroesAndCurrenciesAndEnergyCanBeBought) {
    login();
    EXPECT_EQ(YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).size(), 3u);
    EXPECT_EQ(ItemManager::getInstance().get_role_equipments(1).size(), 3u);

    // Held by reference so that the wait below sees the new amount, while the old one is copied
    // into energy.
    const EconomyInfo& owned = EconomyManager::getInstance().economy();
    const int energy = owned.power;
    EnergyBuyMgr::getInstance().TryBuyEnergy();
    waitFor("OK");
    EXPECT_EQ(Alert::openAlerts().size(), 1u);
    tap("OK");
    await("the bought energy", [&] { return owned.power == energy + 60; });
}

} // namespace
