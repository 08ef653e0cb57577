// The names of the roster's notifications.
// A name without a remark has no payload.
#pragma once

#include <string_view>

namespace YLCommonEvent {

constexpr std::string_view MERC_INFO_CHANGE = "merc_info_change";
constexpr std::string_view MERC_EXINFO_CHANGE = "merc_exinfo_change";
constexpr std::string_view MERC_LV_CHANGE = "merc_lv_change"; // MercLevelChange, before the roster has the new level
constexpr std::string_view MERC_POINT_CHANGE = "merc_point_change";
constexpr std::string_view MERC_STUFF_CP_SUCCESS = "merc_stuff_cp_success";

} // namespace YLCommonEvent

struct MercLevelChange {
    int mercId = 0;
    int lev = 0;
};
