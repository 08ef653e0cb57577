// How views and widgets find a picture by name. The textures stay the asset manager's.
#pragma once

#include "engine/texture/Texture.h"

class DisplayObject;

namespace textureSearch {

// Rises from the asker, with the name, whenever the asset manager has counted a reference for a search:
// the module view around it hears that and gives the reference back.
constexpr std::string_view TEXTURE_TAKEN = "texture_taken";

// In the atlas, if one is named; then among the loose textures and in every atlas. Null when it is nowhere.
Ref<Texture> find(DisplayObject& asker, std::string_view name, std::string_view atlasName);

// On the atlas or the picture of that name, to be given back to the asset manager. False when there is none.
bool takeReference(std::string_view name);

// False for no name, and for the two words that layouts write in place of one.
bool namesAPicture(std::string_view name);

} // namespace textureSearch
