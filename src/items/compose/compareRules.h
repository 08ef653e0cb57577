// What a piece of equipment would do for a hero, beside what the hero wears.
// Plain functions over the tables and the bag.
#pragma once

#include "items/equip/equipRules.h"

namespace compareRules {

struct Comparison {
    bool barred = false; // by the hero's level or class
    equipRules::Verdict verdict = equipRules::Verdict::same;
    std::string text; // what would change; empty for nothing

    bool operator==(const Comparison&) const = default;
};

Comparison compare(const ItemCfg& piece, const MercBaseInfo& hero);

} // namespace compareRules
