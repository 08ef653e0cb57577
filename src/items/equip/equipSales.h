// Selling gear and emblems, with the questions that come before it. What is worn is never sold: an answer
// sells the items that its question named, less those that have gone or been put on since.
#pragma once

#include "items/bag/ItemManager.h"

namespace equipSales {

// What a page sells, and the numbers of its texts.
struct Wares {
    struct Question {
        int text, ok, cancel;
    };

    ItemList (ItemManager::*unworn)();
    Question precious;
    Question sellAll;      // its text is the first of three, around the quality's word and the gold
    int commonQuality;     // the first of three words
    int nothingToSell = 0; // without this tip the question is asked all the same
};

inline constexpr Wares gear{&ItemManager::getCanSellItem, {722, 723, 724}, {728, 731, 732}, 725, 1600};

bool canSell(int worldId);
void sellOne(int worldId, const Wares& wares = gear); // asks first for a precious item

constexpr int highestBulkQuality = 3;
void sellAllOfQuality(int quality, const Wares& wares = gear); // 1 to 3, locked or not; always asks

} // namespace equipSales
