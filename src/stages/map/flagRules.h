// How a copy's flag looks on its area's page.
#pragma once

#include <string>
#include <string_view>

struct CopyVo;

namespace flagRules {

bool hasHiddenPartToSearch(const CopyVo& copy);

// Pictures of the main atlas.
std::string_view flagOf(const CopyVo& copy);
std::string_view crownOf(const CopyVo& copy); // empty for none

std::string rateText(const CopyVo& copy);

} // namespace flagRules
