// How gear is ordered, who may wear it and which of two pieces is the better one.
// Plain functions over the bag and the tables, for any screen that shows items.
#pragma once

#include "items/bag/ItemManager.h"

struct MercBaseInfo;

namespace equipRules {

enum class Stat { attack, defence, hitPoints };
enum class Verdict { same, better, worse };

struct MainValue {
    Stat stat;
    std::int64_t amount;
};

// -1 when `first` goes first, else 1. Empty cells go last.
int sort_equip(const ItemBase& first, const ItemBase& second);
ItemList sorted(ItemList items);

bool suitsCareer(const MercBaseInfo& hero, const ItemCfg& row);
bool mayWear(const MercBaseInfo& hero, const ItemCfg& row); // by career and by level

// What the item's slot stands for, with a treasure's strengthening. None for an item without a slot.
std::optional<MainValue> mainValue(const ItemBase& item, const ItemCfg& row);

std::int64_t mainAmount(const ItemBase& item, const ItemCfg& row); // 0 for none

// Against the first worn item of the same slot. A worn item is the same as itself.
using Worth = std::int64_t (*)(const ItemBase&, const ItemCfg&);
Verdict judge(const ItemBase& item, const ItemCfg& row, const ItemManager::Slots& worn, Worth worthOf = &mainAmount);

} // namespace equipRules
