/*
 * Orders gear, decides who may wear it and compares it with what is worn, using table rows and the
 * item's own strengthening. The order goes by table columns, while `judge` goes by a worth
 * function, by default the main amount with a treasure's bonus in it. No results are kept, so a
 * changed item is judged by its new values on the next call.
 */
#include "items/equip/equipRules.h"

#include "heroes/roster/YLStartManager.h"
#include "items/treasures/TreasureMgr.h"

#include <algorithm>
#include <tuple>

namespace {

const ItemCfg* rowOf(const ItemBase& item) {
    return ItemManager::getInstance().get_cfg(item.cfg_id);
}

std::int64_t strengtheningBonus(const ItemBase& item, const ItemCfg& row) {
    if (row.type_1 != ItemType::TREASURE)
        return 0;
    const TreasureAttriCfg* perLevel = TreasureMgr::getInstance().getLvAttriCfg(row.type_2, row.quality);
    // A value of 12 a level at strength 5 gives 60. Widening before the multiplication keeps a
    // large product from overflowing an int.
    return perLevel ? std::int64_t{perLevel->value} * item.strong : 0;
}

} // namespace

int equipRules::sort_equip(const ItemBase& first, const ItemBase& second) {
    const ItemCfg *a = rowOf(first), *b = rowOf(second);
    if (!a || !b)
        return a ? -1 : 1;
    // Slot and career stand on the other side, for there the smaller goes first.
    const auto ours = std::tie(a->type_1, a->quality, a->level, b->type_2, b->career, a->id, first.world_id);
    // Type, quality and level run from high to low, slot and career from low to high, then table
    // id and world id from high to low. Within one type, quality 4 goes before quality 3 whatever
    // the levels.
    const auto theirs = std::tie(b->type_1, b->quality, b->level, a->type_2, a->career, b->id, second.world_id);
    return ours > theirs ? -1 : 1;
}

ItemList equipRules::sorted(ItemList items) {
    // Two items without a row give 1 in both directions; this test reads that as equal, and the
    // stable sort keeps their order.
    std::ranges::stable_sort(items, [](const ItemRef& a, const ItemRef& b) { return sort_equip(*a, *b) < 0; });
    return items;
}

bool equipRules::suitsCareer(const MercBaseInfo& hero, const ItemCfg& row) {
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(hero.mercCfgId);
    // A career of 0 or less suits every hero. Otherwise a hero without a template fails.
    return row.career <= 0 || (kind && kind->career == row.career);
}

bool equipRules::mayWear(const MercBaseInfo& hero, const ItemCfg& row) {
    return row.level <= hero.mercLv && suitsCareer(hero, row);
}

std::optional<equipRules::MainValue> equipRules::mainValue(const ItemBase& item, const ItemCfg& row) {
    const std::int64_t bonus = strengtheningBonus(item, row);
    switch (row.type_2) {
    case 1: return MainValue{Stat::attack, row.att + bonus};
    case 2: return MainValue{Stat::defence, row.def + bonus};
    case 3:
    case 4: return MainValue{Stat::hitPoints, row.hp + bonus};
    default: return std::nullopt;
    }
}

std::int64_t equipRules::mainAmount(const ItemBase& item, const ItemCfg& row) {
    const auto value = mainValue(item, row);
    return value ? value->amount : 0;
}

equipRules::Verdict equipRules::judge(const ItemBase& item, const ItemCfg& row, const ItemManager::Slots& worn,
                                      Worth worthOf) {
    if (std::ranges::any_of(worn, [&](const auto& slot) { return slot.second->world_id == item.world_id; }))
        return Verdict::same;
    const std::int64_t offered = worthOf(item, row);
    for (const auto& [position, other] : worn) {
        const ItemCfg* otherRow = rowOf(*other);
        if (!otherRow || otherRow->type_2 != row.type_2)
            continue;
        const std::int64_t present = worthOf(*other, *otherRow);
        return offered == present ? Verdict::same : offered > present ? Verdict::better : Verdict::worse;
    }
    // Reached when nothing of that slot is worn: a worth of 50 is then better, a worth of 0 the
    // same.
    return offered > 0 ? Verdict::better : Verdict::same;
}
