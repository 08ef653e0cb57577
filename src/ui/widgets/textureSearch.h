// How views and widgets find a picture by name. The textures stay the asset manager's.
#pragma once

#include "engine/texture/Texture.h"

class DisplayObject;

namespace textureSearch {

// Rises from the asker, with the name, whenever the asset manager has counted a reference for a search:
// the view that loaded the picture hears it and gives the reference back when it closes.
constexpr std::string_view TEXTURE_TAKEN = "texture_taken";

// In the atlas, if one is named; then among the loose textures and in every atlas. Null when it is nowhere.
Ref<Texture> find(DisplayObject& asker, std::string_view name, std::string_view atlasName);

// False for no name, and for the two words that layouts write in place of one.
bool namesAPicture(std::string_view name);

} // namespace textureSearch
