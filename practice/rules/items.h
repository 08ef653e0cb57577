// An account's bag, for every rule that gives or takes items.
// It stands in the account's state; each change is pushed to the client.
#pragma once

#include "items/bag/ItemCfg.h"
#include "net/records/items.h"
#include "practice/game/hooks.h"

#include <optional>
#include <vector>

class Session;

namespace bag {

const ItemCfg& row(int cfgId); // of the sample's item table; throws for an id that it lacks
const ItemCfg* findRow(int cfgId);
std::vector<const ItemCfg*> wornBy(Session& session, int mercId);
std::vector<SCMDItemBase> itemsOn(Session& session, int mercId, int category); // an `ItemType`
void undress(Session& session, int mercId);

int count(Session& session, int cfgId);                // unworn
void give(Session& session, int cfgId, int count = 1); // what has levels starts at 1
void take(Session& session, int cfgId, int count);     // as many as there are, at most

// Single items, by world id.
std::optional<SCMDItemBase> find(Session& session, int worldId);
void change(Session& session, const SCMDItemBase& item);
void discard(Session& session, const std::vector<int>& worldIds);

} // namespace bag

// An item is about to enter the bag under a new world id: its feature may fill in more of it.
using OnNewItem = Hook<struct NewItem, SCMDItemBase&>;

// An item has found a buyer: its feature may hand back what the player has put into it.
using OnItemSold = Hook<struct ItemSold, const SCMDItemBase&>;
