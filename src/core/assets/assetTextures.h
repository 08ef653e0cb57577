// Textures made from the bytes of asset files. They keep no pixels: after a lost graphics context each reads its
// file again.
#pragma once

#include "engine/texture/Texture.h"

#include <string>

struct Picture;

namespace assetTextures {

Ref<Texture> fromPicture(const std::string& path, ByteView content); // throws when the bytes are no picture
Ref<Texture> fromPicture(const std::string& path, const Picture& decoded);

// Null when the bytes are no compressed texture. `uploaded` is called in a later turn.
Ref<Texture> fromCompressed(const std::string& path, ByteView content, Handler<> uploaded);

} // namespace assetTextures
