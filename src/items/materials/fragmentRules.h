// The hero fragments in the bag: how many there are, and the order of their lists.
#pragma once

#include "items/materials/MercStuff1Vo.h"

#include <cstdint>
#include <vector>

struct FragmentStock {
    static FragmentStock of(int cfgId); // nothing is owned of an item that the table lacks

    int sets() const { return needed > 0 ? owned / needed : 0; }
    bool isComplete() const { return sets() > 0; }

    std::string text() const;    // "25/10"
    std::uint32_t color() const; // of that text

    int owned = 0, needed = 0;
};

namespace fragmentRules {

using Rows = std::vector<const MercStuff1Vo*>;

FragmentStock stockOf(const MercStuff1Vo& row);

Rows held();            // in the order of the file
Rows sorted(Rows rows); // complete ones first, then the best hero

} // namespace fragmentRules
