// What a summon's result looks like: a cell for each hero and each item, the best first.
#pragma once

#include "net/records/heroes.h"

// An unknown hero or item has neither name nor picture.
struct Summoned {
    std::string name, picture;
    int rank = 0, star = 1, cost = 0, career = 0;
    int hero = 0; // the template that a tap opens, or 0
    bool isBonus = false;
};

namespace resultRules {

constexpr int mostCells = 1000;

std::vector<Summoned> cellsOf(const SCMD1514& result);
int starsOf(const Summoned& cell); // grade 0 counts as five

} // namespace resultRules
