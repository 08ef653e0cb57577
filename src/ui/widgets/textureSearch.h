// How views and widgets find a picture by name. The textures stay the asset manager's, and a search counts nothing.
#pragma once

#include "engine/texture/Texture.h"

#include <string>

namespace textureSearch {

struct Found {
    Ref<Texture> texture; // null when it is nowhere
    std::string asset;    // what to keep for it: where it was found, else the atlas that was named
};

// In the atlas, if one is named; then among the loose textures and in every atlas.
Found find(std::string_view name, std::string_view atlasName);

// False for no name, and for the two words that layouts write in place of one.
bool namesAPicture(std::string_view name);

} // namespace textureSearch
