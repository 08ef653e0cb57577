// The heroes that a mode of `YLSelectManager` offers, in the roster's order.
// The caller keeps the list; heroes that the table doesn't know are left out.
#pragma once

#include "heroes/roster/MercBaseInfo.h"

#include <vector>

// What a list keeps. Left as it is: every hero that can fight.
struct HeroFilter {
    bool hasBattle = true; // the line-up
    bool hasMain = true;   // the player's own hero
    bool has0 = false;     // material cards
    bool hasSuper = false; // breakthrough materials
    int minStar = 0;
    bool hasLock = true; // locked heroes
    bool jyOnly = false; // elite heroes alone
};

namespace YLFilterHelper {

// `getMercs(MERC_SELECT_GEM, {.jyOnly = true})`. Without those chosen in the mode's conflicts; mode 0 has none.
std::vector<MercBaseInfo> getMercs(int mode, const HeroFilter& keep = {});

std::vector<MercBaseInfo> getTpMainMercs(int type); // those that break through; with 1, that can do so now
std::vector<MercBaseInfo> getTpSubMercs();          // the materials of the one chosen
std::vector<MercBaseInfo> getCp();                  // those that can be starred up
std::vector<MercBaseInfo> getCanCp();               // and that now
std::vector<MercBaseInfo> getYingLingExchangeArr(); // those that may be traded in

} // namespace YLFilterHelper
