#include "treasures/runes/runeRules.h"

#include <algorithm>

const ItemCfg* runeRules::runeIn(const SCMDItemRune& slot) {
    return slot.b_value.value > 0 ? ItemManager::getInstance().get_cfg(slot.b_value.value) : nullptr;
}

bool runeRules::slotHolds(const ItemBase& gear, int slotNumber, int runeCfgId) {
    return slotNumber >= 1 && slotNumber <= std::ssize(gear.runes) &&
           gear.runes[slotNumber - 1].b_value.value == runeCfgId;
}

ItemList runeRules::sorted(ItemList runes) {
    ItemManager& bag = ItemManager::getInstance();
    std::ranges::stable_sort(runes, [&](const ItemRef& first, const ItemRef& second) {
        const ItemCfg *a = bag.get_cfg(first->cfg_id), *b = bag.get_cfg(second->cfg_id);
        if (!a || !b)
            return a != nullptr;
        // Kind and career stand on the other side, for there the smaller goes first.
        return std::tie(a->level, a->quality, b->type_2, b->career, a->id, first->world_id) >
               std::tie(b->level, b->quality, a->type_2, a->career, b->id, second->world_id);
    });
    return runes;
}
