// The checks before the player joins an invitation, in either chat.
#pragma once

#include "guild/board/ChatVo.h"

namespace chatRules {

void join(const ChatVo& invitation); // or tells the player why he can't

} // namespace chatRules
