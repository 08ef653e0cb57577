// What the next star-up of a hero takes and gives.
#pragma once

#include "growth/GrowthOrder.h"
#include "growth/stars/YLCPManager.h"
#include "net/records/heroes.h"

#include <array>

struct StarMaterial {
    bool isMet() const { return owned >= row.num; }

    MerCpStuffVo row;
    int owned = 0; // of heroes, only those that are free and unlocked
};

struct StarUp {
    static constexpr int SLOTS = 5;

    int levelNeeded = 0;
    MercBaseInfo result;                // template and level
    std::optional<SCMD1501Info> values; // none until the hero's have come
    std::array<std::optional<StarMaterial>, SLOTS> materials;
};

namespace starRules {

constexpr int NO_HERO_TEXT = 75;

std::optional<StarUp> nextStep(const MercBaseInfo& hero); // nothing at the end of its line
GrowthOrder order();                                      // for the hero chosen in the picker

} // namespace starRules
