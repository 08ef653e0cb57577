// What the emblem tower announces.
#pragma once

#include <string_view>

namespace HZCopyEventDefine {

// On the model.
constexpr std::string_view HZTOWER_CHANGE = "HZTOWER_CHANGE";
constexpr std::string_view HZTOWER_INTEGRAL_CHANGE = "HZTOWER_INTEGRAL_CHANGE";

// A notification: the champions' slots have come, or one has a new holder.
constexpr std::string_view HZLEIZHU_CHANGE = "HZLEIZHU_CHANGE";

} // namespace HZCopyEventDefine
