// Composing like gems or runes into the next one, many kinds at a time.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/bag/ItemCfg.h"

namespace batchRules {

struct Step {
    int cfgId, times;

    bool operator==(const Step&) const = default;
};

inline bool isComposable(const ItemCfg& row) {
    return row.combine > 0 && row.is_stack > 0;
}

// One step for each kind of which there is enough, in the order of the stacks. What an earlier step makes counts for
// a later one, though only for a kind that has a stack of its own.
std::vector<Step> plan(const ItemList& lowestFirst);

} // namespace batchRules
