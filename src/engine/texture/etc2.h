// Decodes ETC2 textures with alpha for a graphics driver that cannot.
#pragma once

#include "engine/texture/Picture.h"

namespace etc2 {

// The blocks are as many as the size asks for. Like the texture, the picture has its colours as they are stored.
Picture decode(int width, int height, ByteView blocks);

} // namespace etc2
