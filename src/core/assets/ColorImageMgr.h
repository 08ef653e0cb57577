// Images of one colour: the veils behind windows, overlays and lines. All of one colour share a tiny texture,
// and each gives its share back when it is disposed or freed.
#pragma once

#include "engine/display/Image.h"

class ColorImageMgr {
public:
    static constexpr std::uint32_t ALPHA_BLACK_FF = 0xFF000000;
    static constexpr std::uint32_t ALPHA_BLACK_88 = 0x88000000;
    static constexpr std::uint32_t ALPHA_BLACK_77 = 0x77000000;
    static constexpr std::uint32_t ALPHA_BLACK_D9 = 0xD9000000;
    static constexpr std::uint32_t ALPHA_BLACK_CAVE = 0xB9000000;
    static constexpr std::uint32_t ALPHA_RED_77 = 0x77FF0000;
    static constexpr std::uint32_t ALPHA_RED_FF = 0xFFFF0000;
    static constexpr std::uint32_t ALPHA_WHITE_01 = 0x01FFFFFF;

    // Fractions of the size are dropped.
    static Ref<Image> getColorImage(double width, double height, std::uint32_t argb);
};
