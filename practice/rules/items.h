// An account's bag, for every rule that gives or takes items.
// It stands in the account's state; each change is pushed to the client.
#pragma once

#include "items/bag/ItemCfg.h"

#include <vector>

class Session;

namespace bag {

const ItemCfg& row(int cfgId); // of the sample's item table; throws for an id that it lacks
std::vector<const ItemCfg*> wornBy(Session& session, int mercId);
void undress(Session& session, int mercId);

int count(Session& session, int cfgId); // unworn
void give(Session& session, int cfgId, int count = 1);
void take(Session& session, int cfgId, int count); // as many as there are, at most

} // namespace bag
