// The notifications of the hero hall, all on the global dispatcher and without a payload.
#pragma once

#include <string_view>

namespace HallEvent {

constexpr std::string_view YLD_TIME_CHANGE = "YLD_TIME_CHANGE"; // the runs on offer, their counts, or the cool-down
constexpr std::string_view YLD_ROOM_LIST_CHANGE = "YLD_ROOM_LIST_CHANGE";
constexpr std::string_view YLD_PLAYERINFO_CHANGE = "YLD_PLAYERINFO_CHANGE";
constexpr std::string_view YLD_TWO_MONSTERINFO_CHANGE = "YLD_TWO_MONSTERINFO_CHANGE";
constexpr std::string_view YLD_UPDATE_TIME = "YLD_UPDATE_TIME"; // the ready countdown

// Each opens a window, or closes it.
constexpr std::string_view YLD_ZAOHUANG = "YLD_ZAOHUANG"; // the invitation
constexpr std::string_view YLD_EXTRA_PRIZE = "YLD_EXTRA_PRIZE";
constexpr std::string_view YLD_TIPS_VIEW = "YLD_TIPS_VIEW";

} // namespace HallEvent
