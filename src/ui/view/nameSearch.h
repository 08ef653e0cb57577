// Finds the controls of a display tree whose names match a pattern.
#pragma once

#include "engine/display/Sprite.h"

// Parents before their children. The pattern is a regular expression that may match anywhere in a name;
// objects without a name never match.
std::vector<Ref<DisplayObject>> findNamedLike(const Sprite& within, std::string_view pattern);
