// The notifications by which features put badges on the main screen, and the records that travel with them.
// The HUD and the home page listen.
#pragma once

#include <string_view>
#include <variant>

namespace MainStatusEvent {

constexpr std::string_view MAIN_TAB_MSG_CHANGE = "MAIN_TAB_MSG_CHANGE";     // TabCount
constexpr std::string_view NEW_TIP_STATUS_CHANGE = "NEW_TIP_STATUS_CHANGE"; // ButtonMark

} // namespace MainStatusEvent

// The count on one tab of a content type; 0 takes the badge off.
struct TabCount {
    int type = 0;
    int key = 0;
    int msgNum = 0;
};

// The mark on the main button of a content type.
struct ButtonMark {
    using Show = std::variant<bool, int>; // the red dot, or the bubble with a count; each hides the other

    int type = 0;
    Show show = false;
};
