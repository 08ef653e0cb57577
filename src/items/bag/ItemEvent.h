// The names of the bag's notifications.
// None has a payload: listeners read the new state from the models.
#pragma once

#include <string_view>

namespace ItemEvent {

constexpr std::string_view ITEM_CHANGE = "item_change";
constexpr std::string_view MARKET_CHANGE = "market_change";

} // namespace ItemEvent

namespace ItemEventType {

constexpr int ITEM_GET_TYPE_TRADE = 1;

} // namespace ItemEventType
