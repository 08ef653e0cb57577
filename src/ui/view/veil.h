// The veil behind whatever lies over the screen: as large as the stage, and it takes the touches.
// A `PopWindow` lays its own.
#pragma once

#include "engine/base/Owner.h"

#include <cstdint>

class Image;

namespace Veil {

// Black, by its alpha. Any other ARGB colour will do as well.
constexpr std::uint32_t none = 0;
constexpr std::uint32_t clear = 0x01FFFFFF; // unseen; it only takes the touches
constexpr std::uint32_t light = 0x5F000000; // 0x77 at 0.8
constexpr std::uint32_t medium = 0x88000000;
constexpr std::uint32_t dusk = 0xB9000000;
constexpr std::uint32_t dark = 0xCC000000; // 0.8
constexpr std::uint32_t night = 0xD9000000;

} // namespace Veil

Ref<Image> makeVeil(std::uint32_t argb = Veil::medium);
