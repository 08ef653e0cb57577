// Gifts that are told as items: packs with their contents, which stand in gifts.json, and items that stand for a
// currency or a hero.
#pragma once

#include "practice/rules/rewards.h"

namespace gifts {

Reward rewardFor(int itemId, int count); // keeps the item's id, by which the client draws it
Rewards contentsOf(int packId);          // none for any other item

void give(Session& session, Rewards list); // with the client's reward pop-up, which shows what packs held
Reward payable(Reward reward);             // as `rewards` and `parcels` want it
Rewards opened(const Rewards& list);       // with its contents in the place of each pack

} // namespace gifts
