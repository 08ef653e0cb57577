// Finished pixels: eight bits a channel, straight alpha, top row first.
// A plain value.
#pragma once

#include "drawing/Layer.h"

#include <array>
#include <cstdint>
#include <string>

struct Bitmap {
    using Pixel = std::array<std::uint8_t, 4>;

    Bitmap(int width = 0, int height = 0);
    explicit Bitmap(const Layer& layer);

    Area area() const { return {0, 0, width, height}; }
    Area paintedArea() const;
    Pixel& at(int x, int y) { return pixels[static_cast<std::size_t>(y * width + x)]; }
    const Pixel& at(int x, int y) const { return pixels[static_cast<std::size_t>(y * width + x)]; }
    Bitmap cut(const Area& area) const;

    // The content of a file of that name: PNG, JPEG or a compressed texture, by its ending.
    std::string encodeFor(const std::string& fileName) const;

    bool operator==(const Bitmap&) const = default;

    int width, height;
    std::vector<Pixel> pixels;
};
