/*
 * Decides which holes a hero has open, whether one more gem may go in, and which gems a one-key
 * fill would choose. The fill tries each candidate with `wearRefusal` on its own copy of the
 * holes, so it obeys the same limits as a single wear. Nothing here changes the hero or the bag.
 */
#include "emblems/gems/gemRules.h"

#include "emblems/gems/GemMgr.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

namespace {

constexpr int noFreeHoleText = 695, thirdOfAKindText = 696;

const ItemCfg* rowOf(int gem) {
    return ItemManager::getInstance().get_cfg(gem);
}

// A kind that the career doesn't name comes first.
int placeOf(int kind, const GemTypeCfg& liking) {
    const int order[] = {liking.type1, liking.type2, liking.type3, liking.type4, liking.type5};
    const int* found = std::ranges::find(order, kind);
    return found == std::end(order) ? -1 : static_cast<int>(found - order);
}

} // namespace

gemRules::Holes gemRules::holesOf(const MercBaseInfo* hero) {
    if (!hero)
        return {};
    Holes holes{.open = holeCount};
    // Counts down to the highest hole whose level the hero has reached; the holes below it count
    // as open without a look at their rows.
    while (holes.open > 0 && hero->mercLv < GemMgr::getInstance().getOpenLv(holes.open))
        --holes.open;
    if (const SCMD1501Info* values = YLStartManager::getInstance().getExInfoByMercId(hero->mercId))
        for (const SCMD1501Stone& stone : values->q_stone)
            holes.gems.push_back(stone.a_stoneId.value);
    return holes;
}

int gemRules::wearRefusal(const Holes& holes, int gem) {
    if (std::ssize(holes.gems) >= holes.open)
        return noFreeHoleText;
    const auto isAlike = [&](int worn) {
        // A gem without a table row is like no other, so it never counts towards the limit of two.
        return rowOf(worn) && rowOf(gem) && rowOf(worn)->type_2 == rowOf(gem)->type_2;
    };
    return std::ranges::count_if(holes.gems, isAlike) >= mostOfAKind ? thirdOfAKindText : 0;
}

std::vector<int> gemRules::oneKeyFill(Holes holes, const GemTypeCfg& liking, ItemList stacks) {
    std::erase_if(stacks, [](const ItemRef& stack) { return !rowOf(stack->cfg_id); });
    std::ranges::stable_sort(stacks, {}, [&](const ItemRef& stack) {
        const ItemCfg& row = *rowOf(stack->cfg_id);
        // The level is negated so that the ascending sort puts the highest first. Stacks that tie
        // keep the order they came in.
        return std::pair(-row.level, placeOf(row.type_2, liking));
    });
    std::vector<int> fill;
    for (const ItemRef& stack : stacks) {
        // A refused stack is passed over rather than ending the loop, since a gem of another kind
        // may still fit.
        if (wearRefusal(holes, stack->cfg_id) == 0) {
            holes.gems.push_back(stack->cfg_id);
            fill.push_back(stack->cfg_id);
        }
    }
    return fill;
}
