// The lists that screens show for a mode of `YLSelectManager`.
#pragma once

#include "heroes/picker/YLFilterHelper.h"

namespace pickerRules {

// Whom the picker offers; nobody in a mode that only keeps a screen's current hero.
std::vector<MercBaseInfo> candidates(int mode);

// The picker's rows: the candidates under the mode's `curSort`. An order becomes its `supSort`; an option that
// chooses by itself replaces the choice, unless `hasEffect` says that it has done so already.
std::vector<MercBaseInfo> list(int mode);

bool isCheapFood(const MercBaseInfo& hero); // at most two stars or a material card, and neither elite nor lent

// The row of heads of a screen that shows one hero at a time. Afterwards `getSelectMerc(mode)` is that hero: the one
// chosen before while it is still owned, else the first of the row, else nobody.
std::vector<MercBaseInfo> rowWithCurrentHero(int mode, const HeroFilter& keep = {});

} // namespace pickerRules
