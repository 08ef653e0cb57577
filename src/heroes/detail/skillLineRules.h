// The words for a hero's four skills in its details: each is locked, plain, or raised by talent.
#pragma once

#include "core/color/colorMarkup.h"

#include <array>

struct ShownHero;

struct SkillLine {
    std::vector<TextSegment> heading; // none for an empty slot
    std::string des;
    bool isOpen = false;
};

std::array<SkillLine, 4> skillLinesOf(const ShownHero& hero);
