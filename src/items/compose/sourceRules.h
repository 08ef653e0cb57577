// Which stage a player is led to for a material.
// Plain functions over the table of sources and the open stages.
#pragma once

#include <optional>

namespace sourceRules {

std::optional<int> furthestStage(int materialId); // among the open ones that drop it

// Also true for a material of every fifth stage when no such stage is an ordinary one, and there is nowhere to go.
bool hasOpenStage(int materialId);

} // namespace sourceRules
