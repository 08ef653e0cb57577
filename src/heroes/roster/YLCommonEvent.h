// The names of the heroes' notifications.
// Only "merc_lv_change" has a payload.
#pragma once

#include <string_view>

namespace YLCommonEvent {

constexpr std::string_view MERC_INFO_CHANGE = "merc_info_change";     // base records: roster, line-up, locks
constexpr std::string_view MERC_EXINFO_CHANGE = "merc_exinfo_change"; // extended records: attributes, gear, gems
constexpr std::string_view MERC_LV_CHANGE = "merc_lv_change"; // MercLevelChange, before the roster has the new level
constexpr std::string_view MERC_POINT_CHANGE = "merc_point_change";

// These open the hero details, the codex and the hero bag.
constexpr std::string_view MERC_SHOW_ZILIAO = "merc_show_ziliao";
constexpr std::string_view MERC_SHOW_TUJIAN = "MERC_SHOW_TUJIAN";
constexpr std::string_view MERC_SHOW_BAG = "MERC_SHOW_BAG";

// Level-up and breakthrough.
constexpr std::string_view MERC_LEVEL_ID_CHANGE = "merc_level_id_change";
constexpr std::string_view MERC_XISHENG_CHANGE = "merc_xisheng_change";
constexpr std::string_view MERC_XISHENG_CLEAR = "merc_xisheng_clear"; // a feeding has been answered
constexpr std::string_view MERC_SHOW_SHENGJI_TIP = "merc_show_shengji_tip";
constexpr std::string_view MERC_SHOW_TP_EFFECT = "merc_show_tp_effect"; // a breakthrough has succeeded
constexpr std::string_view MERC_TUPO_CLEAR_ALL = "merc_tupo_clear_all"; // one has been answered

// Star-up, composed items, class change, advance and summons.
constexpr std::string_view MERC_CP_ID_CHANGE = "merc_cp_id_change";
constexpr std::string_view MERC_SHOW_CP_EFFECT = "merc_show_cp_effect";
constexpr std::string_view MERC_STUFF_CP_SUCCESS = "merc_stuff_cp_success";
constexpr std::string_view MERC_SHOW_ZHUANZHI_EFFECT = "MERC_SHOW_ZHUANZHI_EFFECT";
constexpr std::string_view MERC_SHOW_ADVANCE_RUN = "MERC_SHOW_ADVANCE_RUN";
constexpr std::string_view MERC_SHOW_ADVANCE_RUN_COUNTER = "MERC_SHOW_ADVANCE_RUN_COUNTER";
constexpr std::string_view MERC_ADVANCE_COST_CHANGE = "MERC_ADVANCE_COST_CHANGE";
constexpr std::string_view MERC_ZHAOHUAN_CHANGE = "MERC_zhaohuan_CHANGE";

} // namespace YLCommonEvent

struct MercLevelChange {
    int mercId = 0;
    int lev = 0;
};
