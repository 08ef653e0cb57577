// The names of the bag's notifications.
// None has a payload: listeners read the new state from the models.
#pragma once

#include <string_view>

namespace ItemEvent {

constexpr std::string_view ITEM_CHANGE = "item_change";
constexpr std::string_view MARKET_CHANGE = "market_change";
constexpr std::string_view ITEM_GRID_CLICK = "item_grid_click";
constexpr std::string_view ITEM_TOUCH_MER = "item_touch_mer";
constexpr std::string_view ITEM_TOUCH_ITEM = "item_touch_item";
constexpr std::string_view ITEM_TOUCH_MARKET_ITEM = "item_touch_market_item";
constexpr std::string_view ITEM_TOUCH_CHARGE_ITEM = "item_touch_charge_item";

} // namespace ItemEvent

namespace ItemEventType {

constexpr int ITEM_GET_TYPE_TRADE = 1;

} // namespace ItemEventType
