// Who may take part in a team battle, and what a medal shows.
#pragma once

#include "net/records/ranks.h"
#include "pvp/team/teamRows.h"

#include <optional>

namespace teamRules {

// Each warns of the first check that fails.
[[nodiscard]] bool mayCreate();
[[nodiscard]] bool mayQuickJoin();
[[nodiscard]] bool mayJoin();

int fightsADay();

std::string medalIcon(int tier);                // in the atlas "main"
std::string bonusLines(const XunZhangVo& tier); // one for each attribute that it raises

// The server appends the player's own row to a ranking; this takes it off, unless he has no place.
std::optional<int> takeOwnPlace(std::vector<SCMD1306Node>& rows);

} // namespace teamRules
