// The twenty activities that rank the players by the diamonds which they buy or spend. Each has a tab among the
// promotions for its prizes, and a content type of its own for its ranking.
#pragma once

#include "core/display/PopKey.h"

// Ties each diamond activity to its running id, its prize tab and its ranking page, one table row
// per activity. The tab table reads the rows in order: rewardKey with rewardTabText makes a
// promotion tab while id is running, and rankKey with rankTabText makes the single tab of content
// type rankPage. All columns are plain ints filled by position, so two swapped values still
// compile. diamondActivityWith finds the row from any one column.
struct DiamondActivity {
    int id;
    // Not to be worked out from id by one offset: the gap is 75 for the first five rows (86 and
    // 11) and 80 from 96 and 16 on.
    int rankType;
    int rewardKey, rankKey;
    // Must differ from the type numbers of the fixed rows in tabTable::rows(), which appends one
    // row per value here.
    int rankPage; // a content type
    int rewardTabText, rankTabText, measureText;
};

// clang-format off
inline constexpr DiamondActivity diamondActivities[] = {
    { 86, 11, PopKey::DIAMOND_RECHARGE,              PopKey::DIAMOND_RECHARGE_RANK,               65, 1816, 1828, 1821},
    { 87, 12, PopKey::DIAMOND_CONSUME,               PopKey::DIAMOND_CONSUME_RANK,                66, 1817, 1829, 1822},
    { 88, 13, PopKey::DIAMOND_LIANJIN_CONSUME,       PopKey::DIAMOND_LIANJIN_CONSUME_RANK,        67, 1818, 1830, 1823},
    { 89, 14, PopKey::DIAMOND_DREAM,                 PopKey::DIAMOND_DREAM_RANK,                  68, 1819, 1831, 1824},
    { 90, 15, PopKey::DIAMOND_SHOP,                  PopKey::DIAMOND_SHOP_RANK,                   69, 1820, 1832, 1825},
    { 96, 16, PopKey::OVER_SERVER_DIAMOND_CONSUME,   PopKey::OVER_SERVER_DIAMOND_CONSUME_RANK,    77, 1916, 1917, 1918},
    { 97, 17, PopKey::DIAMOND_RECHANGE_SERVER,       PopKey::DIAMOND_RECHANGE_SERVER_RANK,        80, 1935, 1941, 1947},
    { 98, 18, PopKey::DIAMOND_LIANJING_SERVER,       PopKey::DIAMOND_LIANJING_SERVER_RANK,        81, 1936, 1942, 1948},
    { 99, 19, PopKey::DIAMOND_DREAM_SERVER,          PopKey::DIAMOND_DREAM_SERVER_RANK,           82, 1937, 1943, 1949},
    {100, 20, PopKey::DIAMOND_SHOP_SERVER,           PopKey::DIAMOND_SHOP_SERVER_RANK,            83, 1938, 1944, 1950},
    {101, 21, PopKey::DIAMOND_DAILY,                 PopKey::DIAMOND_DAILY_RANK,                  84, 1939, 1945, 1951},
    {102, 22, PopKey::DIAMOND_DAILY_SERVER,          PopKey::DIAMOND_DAILY_SERVER_RANK,           85, 1940, 1946, 1952},
    {103, 23, PopKey::DIAMOND_DAILY_CONSUME,         PopKey::DIAMOND_DAILY_CONSUME_RANK,          94, 1953, 1961, 1969},
    {104, 24, PopKey::DIAMOND_DAILY_LIANJING,        PopKey::DIAMOND_DAILY_LIANJING_RANK,         95, 1954, 1962, 1970},
    {105, 25, PopKey::DIAMOND_DAILY_DREAM,           PopKey::DIAMOND_DAILY_DREAM_RANK,            96, 1955, 1963, 1971},
    {106, 26, PopKey::DIAMOND_DAILY_SHOP,            PopKey::DIAMOND_DAILY_SHOP_RANK,             97, 1956, 1964, 1972},
    {107, 27, PopKey::DIAMOND_DAILY_CONSUME_SERVER,  PopKey::DIAMOND_DAILY_CONSUME_SERVER_RANK,   98, 1957, 1965, 1973},
    {108, 28, PopKey::DIAMOND_DAILY_LIANJING_SERVER, PopKey::DIAMOND_DAILY_LIANJING_SERVER_RANK,  99, 1958, 1966, 1974},
    {109, 29, PopKey::DIAMOND_DAILY_DREAM_SERVER,    PopKey::DIAMOND_DAILY_DREAM_SERVER_RANK,    100, 1959, 1967, 1975},
    {110, 30, PopKey::DIAMOND_DAILY_SHOP_SERVER,     PopKey::DIAMOND_DAILY_SHOP_SERVER_RANK,     101, 1960, 1968, 1976},
};
// clang-format on

// Null when none has that value in the column.
constexpr const DiamondActivity* diamondActivityWith(int DiamondActivity::*column, int value) {
    // The first match wins, so a column is useful as a key only while its values don't repeat.
    // With &DiamondActivity::rankPage and 77 the scan passes 65 to 69 and returns the row of id
    // 96. The pointer leads into the constant table and stays valid for the run.
    for (const DiamondActivity& activity : diamondActivities)
        if (activity.*column == value)
            return &activity;
    // An id of 91 ends here, for instance, since the ids jump from 90 to 96.
    return nullptr;
}
