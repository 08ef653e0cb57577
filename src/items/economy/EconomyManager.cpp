/*
 * Holds the role's amounts and copies gold, diamonds and crystals into AccountInfo on every
 * `setEconomy`.
 */
#include "items/economy/EconomyManager.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

// The account record and the status bar would still show the last role's purse.
EconomyManager::EconomyManager() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [this] { setEconomy(economy_); }});
}

// The account record is brought up to date before the announcement, so a listener may read either.
// The lock holds back the announcement alone; the amounts and the account record change all the
// same.
void EconomyManager::setEconomy(const EconomyInfo& amounts) {
    economy_ = amounts;
    AccountInfo::money = amounts.gold;
    AccountInfo::diamond = amounts.diamond;
    AccountInfo::crystal = amounts.crystal;
    if (!_is_lock)
        GameDispatcher::sendNotify(EconomyEvent::ECONOMY_CHANGE);
}

EconomyInfo& EconomyManager::set_type(EconomyInfo& amounts, int type, int value) {
    constexpr int arenaPoints = 11, towerStars = 12;
    // The position is the type less one, so the order must follow the type numbers: type 2 is
    // gold, type 10 is build_wood. Types 11 and 12 are unsigned fields, which this array of int
    // members can't hold.
    constexpr int EconomyInfo::*signedAmounts[] = {
        &EconomyInfo::power,      &EconomyInfo::gold,        &EconomyInfo::crystal,     &EconomyInfo::diamond,
        &EconomyInfo::honor,      &EconomyInfo::fairy_point, &EconomyInfo::guild_point, &EconomyInfo::emblem_point,
        &EconomyInfo::call_point, &EconomyInfo::build_wood,
    };
    if (type >= 1 && type <= std::ssize(signedAmounts))
        amounts.*signedAmounts[type - 1] = value;
    else if (type == arenaPoints)
        amounts.arena_point = static_cast<unsigned>(value);
    else if (type == towerStars)
        amounts.signTower_star = static_cast<unsigned>(value);
    return amounts;
}
