/*
 * Settles an upgrade's cost in a fixed order, first the material, then the purse and last the bag,
 * so that a refusal leaves everything in place.
 */
#include "practice/rules/upgradeCost.h"

#include "engine/base/saturated.h"
#include "practice/game/Session.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"

int UpgradeCost::missing(Session& session) const {
    return std::max(0, count - bag::count(session, itemId));
}

bool UpgradeCost::pay(Session& session, bool buysMissing) const {
    const int lacking = missing(session);
    if (lacking > 0 && !buysMissing) {
        session.refuse("You have too little of this: " + bag::row(itemId).name);
        return false;
    }
    // Lacking 3 at 20 diamonds each, with 50 besides, makes 110.
    if (!purse::payCrystalsFirst(session, crystals, saturated(std::int64_t{lacking} * diamondsEach + diamonds)))
        return false;
    bag::take(session, itemId, count);
    return true;
}
