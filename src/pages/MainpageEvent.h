// The home page's own notifications, and those of other features that it sends or waits for.
// A name without a remark has no payload.
#pragma once

#include <string>
#include <string_view>

namespace MainpageEvent {

constexpr std::string_view MAINPAGE_NEW_TIP_STATUS_CHANGE = "MAINPAGE_NEW_TIP_STATUS_CHANGE"; // IconDot
constexpr std::string_view ZHENG_RONG_SELCT = "ZHENG_RONG_SELCT"; // opens or closes the line-up chooser
constexpr std::string_view UPDATE_ZHENGRONG = "UPDATE_ZHENGRONG"; // the server has named the current preset

} // namespace MainpageEvent

// The red dot on one of the page's icons.
struct IconDot {
    std::string type; // "mail", "invest", "achieve" or "hyd"
    bool show = false;
};
