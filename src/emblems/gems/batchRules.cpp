/*
 * Plans composing in one pass over the stacks, from totals for each kind that it adds up first.
 */
#include "emblems/gems/batchRules.h"

#include "engine/base/saturated.h"
#include "items/bag/ItemManager.h"

#include <utility>

std::vector<batchRules::Step> batchRules::plan(const ItemList& lowestFirst) {
    std::map<int, std::int64_t> counts;
    for (const ItemRef& stack : lowestFirst)
        counts[stack->cfg_id] += stack->stack_num;

    std::vector<Step> steps;
    for (const ItemRef& stack : lowestFirst) {
        const ItemCfg* row = ItemManager::getInstance().get_cfg(stack->cfg_id);
        if (!row || !isComposable(*row))
            continue;
        // Zeroing the total keeps a kind's second stack from giving a second step. With `is_stack`
        // 3, 7 pieces compose 2 times, and the next kind's total rises by 2.
        const int times = saturated(std::exchange(counts[row->id], 0) / row->is_stack);
        if (times > 0) {
            counts[row->combine] += times;
            steps.push_back({row->id, times});
        }
    }
    return steps;
}
