// The rows of the treasures' own tables; those that the bag reads too stand in items/bag/itemRows.h.
#pragma once

#include "core/fields/record.h"

// "treasure_exp.xml": the experience that leads on from the level `id`. A column's digits are kind and quality.
struct TreasureExpCfg {
    // Every kind but the first two counts as the third. 0 for a quality outside 2 to 6.
    int need(int kind, int quality) const {
        const int columns[3][5] = {{exp12, exp13, exp14, exp15, exp16},
                                   {exp22, exp23, exp24, exp25, exp26},
                                   {exp32, exp33, exp34, exp35, exp36}};
        return quality < 2 || quality > 6 ? 0 : columns[kind == 1 || kind == 2 ? kind - 1 : 2][quality - 2];
    }

    int id = 0;
    int exp12 = 0, exp13 = 0, exp14 = 0, exp15 = 0, exp16 = 0;
    int exp22 = 0, exp23 = 0, exp24 = 0, exp25 = 0, exp26 = 0;
    int exp32 = 0, exp33 = 0, exp34 = 0, exp35 = 0, exp36 = 0;
};
BOOST_DESCRIBE_STRUCT(TreasureExpCfg, (),
                      (id, exp12, exp13, exp14, exp15, exp16, exp22, exp23, exp24, exp25, exp26, exp32, exp33, exp34,
                       exp35, exp36))

// "treasure_lock_cost.xml": the extra diamonds for a wash with `id` attributes locked.
struct TreasureLockCostCfg {
    int id = 0, cost = 0;
};
BOOST_DESCRIBE_STRUCT(TreasureLockCostCfg, (), (id, cost))

// "treasure_compose.xml": the fragment `id` makes the treasure `cfg`.
struct TreasureCpCfg {
    int id = 0, cfg = 0;
    std::string des; // where the fragments are found
};
BOOST_DESCRIBE_STRUCT(TreasureCpCfg, (), (id, cfg, des))
