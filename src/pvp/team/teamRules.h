// Who may take part in a team battle, and what a medal shows.
#pragma once

#include "pvp/team/teamRows.h"

#include <string>

namespace teamRules {

// Each warns of the first check that fails.
[[nodiscard]] bool mayCreate();
[[nodiscard]] bool mayQuickJoin();
[[nodiscard]] bool mayJoin();

int fightsADay();

std::string medalIcon(int tier);                // in the atlas "main"
std::string bonusLines(const XunZhangVo& tier); // one for each attribute that it raises

} // namespace teamRules
