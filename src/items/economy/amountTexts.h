// A currency's amount as the screens write it: large ones in whole ten thousands or hundred millions, followed by that
// unit's word.
#pragma once

#include <string>

namespace amountTexts {

std::string gold(int amount);
std::string diamonds(int amount);
std::string crystals(int amount);

} // namespace amountTexts
