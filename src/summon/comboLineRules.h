// A team combo in one line, as seen from one of its members: who else must stand in the team, and for what bonus.
#pragma once

#include "core/color/colorMarkup.h"

struct MercComboVo;

struct ComboLine {
    TextSegment title; // the combo's name, in the colour of the grade reached
    std::vector<TextSegment> pieces;
};

namespace comboLineRules {

// Whose best grades decide how far the combo has come.
enum class Counted { everybody, theOthers };

// Names are coloured by the best grade owned. The line ends after them while no row's grade is reached.
ComboLine describe(const MercComboVo& combo, int shownMainId, Counted counted);

} // namespace comboLineRules
