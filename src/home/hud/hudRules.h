// How the HUD writes amounts, and where its main buttons lead.
// Plain functions; nothing here needs a screen.
#pragma once

#include <string>

namespace hudRules {

// Large amounts in whole ten thousands or hundred millions, followed by that unit's word.
std::string goldText(int amount);
std::string diamondText(int amount);
std::string crystalText(int amount);

double energyShare(int power, int cap); // 0 to 1; full without a cap

// Nothing during a boss battle; a closed feature shows its tip instead.
void followMainButton(int contentType);

} // namespace hudRules
