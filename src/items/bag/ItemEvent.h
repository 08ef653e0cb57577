// The names of the bag's notifications. One without a remark has no payload: listeners read the models.
#pragma once

#include <string_view>

namespace ItemEvent {

constexpr std::string_view ITEM_CHANGE = "item_change";
constexpr std::string_view MARKET_CHANGE = "market_change";

// Answers for whoever has asked through the item controller.
constexpr std::string_view OTHERS_ITEM = "others_item";     // an `ItemBase` of the trading post
constexpr std::string_view GIFT_CONTENTS = "gift_contents"; // the SCMD1298, but for `GIFT_POPUP`

} // namespace ItemEvent

namespace ItemEventType {

constexpr int ITEM_GET_TYPE_TRADE = 1;

} // namespace ItemEventType
