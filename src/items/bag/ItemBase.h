// One owned item, or one stack. Every change puts a new object into the bag: an `ItemRef` stays safe to read,
// but after "item_change" it may be out of date, so screens look items up again by world id.
#pragma once

#include "net/records/items.h"

#include <memory>

namespace ItemState {

constexpr int PLAIN = 0;
constexpr int NEW = 1;
constexpr int LOCKED = 2;

} // namespace ItemState

struct ItemBase {
    static ItemBase from(const SCMDItemBase& record);

    bool isEmptyCell() const { return world_id <= 0; }
    bool isWorn() const { return role_id != 0; }

    int world_id = 0;
    int cfg_id = 0;
    int role_id = 0; // the hero who wears it, or 0
    int is_bind = 0;
    int state = ItemState::PLAIN;
    int stack_num = 0;
    int strong = 0; // the strengthening level
    int rank = 0;   // an emblem's advance rank; a worn fairy's place among its hero's fairies
    std::vector<SCMDItemAttri> attri;
    int exp = 0;
    std::vector<SCMDItemRune> runes;
    int runes_combo = 0;
    int add_rate = 0; // added to an emblem's chance to advance, in tenths of a percent
};

using ItemRef = std::shared_ptr<const ItemBase>;
using ItemList = std::vector<ItemRef>;
