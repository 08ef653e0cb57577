// What an emblem's next level, rank and star cost, and when the player is turned away.
// A refusal is the number of its tip, or 0 for none; a null emblem is one that nobody has chosen.
#pragma once

#include "emblems/emblems/emblemRows.h"
#include "items/bag/ItemBase.h"

namespace emblemRules {

constexpr int ACTIVITY_STRONG_DISCOUNT = 58;
constexpr int highestLevel = 300;

bool isDiscounted();
int discounted(int gold);
int strengthenPrice(const ItemBase& emblem);

// The stones of an advance, or the material of a star.
struct Material {
    bool isEnough() const { return owned >= needed; }
    std::int64_t priceOfMissing() const { return isEnough() ? 0 : (std::int64_t{needed} - owned) * diamondsEach; }

    int itemId = 0, needed = 0, diamondsEach = 0, owned = 0;
};
Material materialFor(const EmblemRankCfg& rank);
Material materialFor(const EmblemUpstarCfg& star);

int strengthenRefusal(const ItemBase* emblem); // the gold apart
int advanceRefusal(const ItemBase* emblem, bool protects, bool buysMissing);
int upstarRefusal(const ItemBase* emblem, bool buysMissing);

std::string shortDecimal(double value); // at most three places, and no zeros at the end

} // namespace emblemRules
