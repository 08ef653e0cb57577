// Selling from the equipment screen, with the questions that come before it. Worn gear is never sold: an answer
// sells the items that its question named, less those that have gone or been put on since.
#pragma once

namespace equipSales {

bool canSell(int worldId);
void sellOne(int worldId); // asks first for a precious item

constexpr int highestBulkQuality = 3;
void sellAllOfQuality(int quality); // 1 to 3: the unworn equipment, locked or not; always asks

} // namespace equipSales
