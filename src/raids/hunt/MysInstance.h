// The notifications of the mysterious treasure. Neither has a payload.
#pragma once

#include <string_view>

namespace MysInstance {

constexpr std::string_view MYS_INFO_CHANGE = "MYS_INFO_CHANGE";
constexpr std::string_view SHOW_INVITE_VIEW = "SHOW_INVITE_VIEW"; // opens the invitation, or closes it again

} // namespace MysInstance
