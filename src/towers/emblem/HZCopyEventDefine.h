// What the emblem tower announces.
#pragma once

#include <string_view>

namespace HZCopyEventDefine {

// On the model.
constexpr std::string_view HZTOWER_CHANGE = "HZTOWER_CHANGE";
constexpr std::string_view HZTOWER_INTEGRAL_CHANGE = "HZTOWER_INTEGRAL_CHANGE";

// Notifications.
constexpr std::string_view HZLEIZHU_CHANGE = "HZLEIZHU_CHANGE"; // the champions have come, or a slot has another holder
constexpr std::string_view HZRESETS_CHANGE = "HZRESETS_CHANGE"; // the free resets

} // namespace HZCopyEventDefine
