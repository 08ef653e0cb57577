// What a bubble shows of its speaker, and how the player's name gets into a line.
#pragma once

#include "core/color/colorMarkup.h"

struct StorySrc;

namespace storyRules {

struct Portrait {
    std::string path;
    int grade = 0;
};

std::optional<Portrait> portraitOf(const StorySrc& speaker); // none without its hero or monster row

// With the name in the place of every "pvq". The name itself is read neither for markers nor for markup.
ColorMarkup withPlayerName(std::string_view markup, std::string_view name);

} // namespace storyRules
