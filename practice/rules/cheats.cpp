// What the GM panel's buttons do here.
#include "net/records/cheats.h"

#include "net/records/items.h"
#include "practice/game/Rule.h"
#include "practice/game/Session.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/rules/levels.h"
#include "practice/rules/tasks.h"

#include <algorithm>

namespace {

// These are the numbers the request carries. Those without a value count on from the first, so a
// new entry in the middle would shift all that follow up to takeDiamonds.
enum CheatType {
    giveGold = 1,
    giveCrystals,
    giveDiamonds,
    giveLevels,
    giveGear,
    giveItems,
    finishTask,
    refillEnergy,
    takeGold,
    takeCrystals,
    takeDiamonds,
    giveEnergy = 14,
};

constexpr int fullEnergy = 120;
constexpr int weaponOfQuality[] = {1001, 1002, 1003, 1004, 1008};
constexpr int ironOre = 3001, gem = 4001, itemsAtOnce = 10;

// Takes no more than there is: 500 asked of 300 takes 300 and leaves 0.
void take(Session& session, Currency currency, int amount) {
    purse::add(session, currency, -std::min(amount, purse::amount(session, currency)));
}

// Besides filling the bag, this sends message 1299 with what was given. Gear goes straight to the
// bag without it.
void reward(Session& session, int cfgId, int count) {
    constexpr int itemReward = 1;
    bag::give(session, cfgId, count);
    session.send(1299, SCMD1299{{SCMD1299Info{itemReward, cfgId, count}}});
}

const Rule cheat(2801, [](Session& session, const Request& request) {
    // What value means depends on the type: an amount for currencies, a quality for gear, a choice
    // between ore and gem for items.
    const auto [type, value] = request.as<CCMD2801>();
    switch (type.value) {
    case giveGold: return purse::add(session, Currency::gold, value);
    case giveCrystals: return purse::add(session, Currency::crystals, value);
    case giveDiamonds: return purse::add(session, Currency::diamonds, value);
    case giveEnergy: return purse::add(session, Currency::energy, value);
    case takeGold: return take(session, Currency::gold, value);
    case takeCrystals: return take(session, Currency::crystals, value);
    case takeDiamonds: return take(session, Currency::diamonds, value);
    case giveLevels: return levels::raise(session, value);
    // Qualities run from 1 to 5; 0 gives the first weapon and 9 the last.
    case giveGear: return bag::give(session, weaponOfQuality[std::clamp(value, 1, 5) - 1]);
    case giveItems: return reward(session, value == 1 ? ironOre : gem, itemsAtOnce);
    case finishTask: return tasks::finish(session);
    // Adds just what is missing: 50 gets 70 more, while 150 gets nothing and isn't cut down.
    case refillEnergy:
        return purse::add(session, Currency::energy,
                          std::max(fullEnergy - purse::amount(session, Currency::energy), 0));
    default: return session.refuse("The practice server doesn't know this cheat.");
    }
});

} // namespace
