// How a copy's flag looks on its area's page.
#pragma once

#include <string>
#include <string_view>

struct CopyProgress;
struct CopyVo;

namespace flagRules {

bool hasHiddenPartToSearch(const CopyProgress& made);

// Pictures of the main atlas.
std::string_view flagOf(const CopyVo& copy, const CopyProgress& made);
std::string_view crownOf(const CopyVo& copy); // empty for none

std::string rateText(const CopyVo& copy, const CopyProgress& made);

} // namespace flagRules
