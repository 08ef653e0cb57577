// The lines that tell the terms of a floor of the gem tower.
#pragma once

#include <string>

struct GemCopyVo;

namespace gemTowerRules {

constexpr int noResetText = 1854;

std::string partyLine(const GemCopyVo& floor); // how many heroes may go
std::string ruleLine(const GemCopyVo& floor);  // whether they are used up
std::string resetPrice(const GemCopyVo& floor);
std::string resetLine(const GemCopyVo& floor); // where a reset leads, or why there is none

} // namespace gemTowerRules
