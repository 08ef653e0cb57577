// Pixels in memory: red, green, blue and alpha bytes, top row first, colours already multiplied by alpha.
// A plain value, on its way to a texture or from a screenshot.
#pragma once

#include "engine/base/Bytes.h"

#include <optional>

struct Picture {
    static constexpr int largestSide = 4096;

    int width = 0, height = 0;
    Bytes pixels;

    // The colour is ARGB with straight alpha.
    static Picture filled(int width, int height, std::uint32_t argb = 0);

    // PNG or JPEG. Nothing for other bytes, broken files and pictures too large for a texture.
    static std::optional<Picture> decode(ByteView file);
    Bytes encodePng() const;

    std::uint32_t pixel(int x, int y) const;         // ARGB as stored; an error outside the picture
    void setPixel(int x, int y, std::uint32_t argb); // straight alpha
    void paste(int x, int y, const Picture& part);   // replaces pixels; an error unless it fits

    bool operator==(const Picture&) const = default;
};
