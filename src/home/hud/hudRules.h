// How full the HUD's energy bar is, and where its main buttons lead.
#pragma once

namespace hudRules {

double energyShare(int power, int cap); // 0 to 1; full without a cap

// Nothing during a boss battle; a closed feature shows its tip instead.
void followMainButton(int contentType);

} // namespace hudRules
