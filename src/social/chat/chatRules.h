// What both chats share: how old a line is, and the checks before joining an invitation.
#pragma once

#include "social/chat/ChatVo.h"

namespace chatRules {

std::string timeStr(const ChatVo& line);
void join(const ChatVo& invitation); // or tells the player why he can't

} // namespace chatRules
