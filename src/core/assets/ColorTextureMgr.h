// One shared texture for each colour and size, kept by the asset manager for as long as somebody uses it.
// Every `getColorTexture` wants its `releaseColorTexture`.
#pragma once

#include "engine/base/Owner.h"

#include <cstdint>

class Texture;

class ColorTextureMgr {
public:
    static Ref<Texture> getColorTexture(int width, int height, std::uint32_t argb);
    static void releaseColorTexture(const Texture* texture); // one that is not from here is ignored
};
