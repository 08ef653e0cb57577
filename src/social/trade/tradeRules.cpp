/*
 * Does the reckoning behind the trading post's views, from sorting and filter labels to the time
 * left and the price check. It stores nothing: items, table rows and the choice are read afresh
 * from ItemManager and TradeManager. A sort code carries both column and direction, so
 * sortCodeAfterTap(), keyOf() and sorted() must agree on its numbering.
 */
#include "social/trade/tradeRules.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "engine/loop/EventLoop.h"
#include "engine/text/utf.h"
#include "items/bag/ItemManager.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace tradeRules {

namespace {

constexpr int overText = 262, daysText = 263, hoursText = 264, minutesText = 266;
constexpr int firstCategoryLetter = 280, categories = 5, firstQualityLetter = 285, qualities = 6;

const ItemCfg* rowOf(int cfgId) {
    return ItemManager::getInstance().get_cfg(cfgId);
}

int keyOf(const TradeInfo& listing, int sortCode) {
    // Both codes of a column give its number: 7 and 8 make 4, the price. Code 0 makes 0, which no
    // case matches.
    switch (static_cast<Column>((sortCode + 1) / 2)) {
    case Column::quality: return rowOf(listing.cfg_id)->quality;
    case Column::level: return rowOf(listing.cfg_id)->level;
    case Column::time: return listing.end_time;
    case Column::price: return listing.price;
    }
    return 0;
}

int codeOf(std::string_view label, int firstLetterText, int count) {
    // A label that matches no letter gives 0, just as the first letter does.
    for (int code = 0; code < count; ++code)
        if (utf::first(label, 1) == LanguageConfig::Get(firstLetterText + code))
            return code;
    return 0;
}

Millis timeLeft(int endTime) {
    // Widened before multiplying: 1,700,000,000 seconds times 1000 would overflow an int.
    return Millis{endTime} * 1000 - EventLoop::getInstance().wallTime();
}

} // namespace

int sortCodeAfterTap(int current, Column heading) {
    const int downwards = 2 * static_cast<int>(heading);
    // From another column, a tap on the price gives 8, a second tap 7 and a third 8 again.
    return current == downwards ? downwards - 1 : downwards;
}

std::vector<TradeInfo> sorted(const TradeManager::Listings& listings, int sortCode) {
    std::vector<TradeInfo> known;
    for (const auto& [id, listing] : listings)
        if (rowOf(listing.cfg_id))
            known.push_back(listing);
    // Equal keys fall back on the item's cfg_id, smaller first when sorting downwards and larger
    // first upwards. Code 0 is even and gives equal keys, so it sorts by cfg_id alone. Full ties
    // keep the map's order, by trade id.
    const auto upwards = [sortCode](const TradeInfo& one) { return std::pair(keyOf(one, sortCode), -one.cfg_id); };
    if (sortCode % 2 == 0)
        std::ranges::stable_sort(known, std::greater(), upwards);
    else
        std::ranges::stable_sort(known, std::less(), upwards);
    return known;
}

int categoryCode(std::string_view label) {
    return codeOf(label, firstCategoryLetter, categories);
}

int qualityCode(std::string_view label) {
    return codeOf(label, firstQualityLetter, qualities);
}

bool hasEnded(int endTime) {
    return timeLeft(endTime) < 0;
}

std::string getTime(int endTime) {
    using namespace TimeUtil;
    if (hasEnded(endTime))
        return LanguageConfig::Get(overText);
    const int seconds = static_cast<int>(timeLeft(endTime) / 1000);
    // From a full day on, the hours and minutes are dropped.
    if (seconds >= SECONDS_ONE_DAY)
        return std::to_string(seconds / SECONDS_ONE_DAY) + LanguageConfig::Get(daysText);
    // 7384 seconds make 2 hours and 3 minutes; the 4 seconds over are dropped.
    const int hours = seconds / SECONDS_ONE_HOUR, minutes = seconds % SECONDS_ONE_HOUR / SECONDS_ONE_MIN;
    return (hours > 0 ? timeNumToStr(hours) + LanguageConfig::Get(hoursText) : "") + timeNumToStr(minutes) +
           LanguageConfig::Get(minutesText);
}

ItemList sellableItems() {
    ItemList items = ItemManager::getInstance().getCanSellItem();
    std::ranges::sort(items, std::greater(), [](const ItemRef& item) {
        const ItemCfg& row = *rowOf(item->cfg_id);
        // The sort is downwards, so the negated slot puts lower slots first.
        return std::tuple(row.quality, -row.type_2, item->world_id);
    });
    return items;
}

ItemRef chosenItem() {
    const ItemList items = ItemManager::getInstance().getCanSellItem();
    // select_id can outlast the item it names, so it is looked up among the sellable ones at each
    // call.
    const auto found = std::ranges::find(items, int{TradeManager::getInstance().select_id},
                                         [](const ItemRef& item) { return item->world_id; });
    return found == items.end() ? nullptr : *found;
}

std::optional<int> priceOf(std::string_view typed, int minimum) {
    const double number = parseNumber(typed);
    const double price = std::isnan(number) ? 0 : std::trunc(number);
    // Compared as a double, since casting one beyond the range of int is undefined. With a minimum
    // of 100, 100.9 passes as 100 and 99.9 is refused.
    if (price < minimum || price > std::numeric_limits<int>::max())
        return std::nullopt;
    return static_cast<int>(price);
}

} // namespace tradeRules
