// What the hero details say about a hero's combos, given the heroes that the player owns.
#pragma once

#include "core/color/colorMarkup.h"
#include "heroes/roster/YLStartManager.h"

struct ComboMember {
    enum State { inLineUp, outside, missing }; // missing: not owned at the combo's grade

    const MercInitCfgVo* kind = nullptr; // null for an identity that the tables lack
    State state = missing;
    int grade = 1;        // the best owned, or the combo's if that is higher
    HeroOrTemplate opens; // on a tap
};

struct ComboCard {
    std::vector<ComboMember> members;
    TextSegment effect, nextEffect; // at the grade reached, and at the one above
};

namespace comboCardRules {

// Filled up to two with empty ones. It puts the hero first among the members, in the table's own rows.
std::vector<MercComboVo> combosOf(const MercInitCfgVo& kind);

ComboCard describe(const MercComboVo& combo);

} // namespace comboCardRules
