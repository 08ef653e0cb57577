// Level-up and breakthrough: one hero, and the heroes that it consumes. `type` is the `TYPE` of `YLShengJiMrg`.
#pragma once

#include "growth/GrowthOrder.h"

#include <optional>

struct Feeding {
    std::optional<MercBaseInfo> hero;
    std::vector<MercBaseInfo> food; // in the order of choosing
};

struct FeedingExperience {
    int gained = 0;
    int room = 0; // below the hero's cap
};

struct LevelPreview {
    struct Standing {
        int level = 0;
        double bar = 0;
    };
    struct Gains {
        int attack = 0, defence = 0, health = 0;
    };

    Standing before, after;
    std::optional<Gains> gains; // with a new level only
};

namespace feedingRules {

// The picker's modes.
int heroMode(int type);
int foodMode(int type);

// Food that has joined the line-up, or was locked for a level-up, is chosen no longer from here on.
Feeding chosen(int type);
bool chooseCheapFood(); // in place of the choice so far; false when there is none

std::vector<MercBaseInfo> cardsFor(std::vector<MercBaseInfo> food); // with empty records: one at least, four in all

// Nothing without a hero, or where the tables lack its rows; the preview also needs food.
std::optional<FeedingExperience> experience(const Feeding& feeding);
std::optional<LevelPreview> preview(const Feeding& feeding);

GrowthOrder levelUp(const Feeding& feeding);
GrowthOrder plainLevelUp(const Feeding& feeding); // of the breakthrough page: no tips, and no word of the cap
GrowthOrder breakthrough(const Feeding& feeding);

} // namespace feedingRules
