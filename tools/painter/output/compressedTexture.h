// Compressed textures: ETC2 with alpha in the KTX 1.1 layout, one level, colours multiplied by alpha.
// Free functions without state.
#pragma once

#include "output/Bitmap.h"

constexpr int compressedBlockSide = 4;

std::string compressTexture(const Bitmap& bitmap);
