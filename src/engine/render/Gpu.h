// All that the engine asks of a graphics device. The engine owns the one in use; a lost context is a new device.
// Tests put a recording one in its place.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/geometry.h"

#include <array>

struct Picture;

using GpuTexture = std::uint32_t; // 0 is none

// Four make a quad: top left, top right, bottom left, bottom right.
struct Vertex {
    static constexpr std::uint8_t untextured = 2;

    float x, y; // in device pixels
    float u, v;
    std::uint8_t red, green, blue, alpha; // colours multiplied by alpha
    std::uint8_t slot;                    // which of its draw's textures, or `untextured`
    std::uint8_t grey, unsmoothed, opaque;

    bool operator==(const Vertex&) const = default;
};

struct VertexRun {
    int firstQuad = 0, quadCount = 0;
    bool hasUnsmoothed = false; // among its quads, which have textures then
    std::array<GpuTexture, 2> textures{};

    bool operator==(const VertexRun&) const = default;
};

class Gpu {
public:
    virtual ~Gpu() = default;

    virtual GpuTexture makeTexture(int width, int height) = 0;
    virtual GpuTexture makeEtc2Texture(int width, int height, ByteView blocks) = 0;
    virtual void fillTexture(GpuTexture texture, int x, int y, const Picture& picture) = 0;
    virtual void dropTexture(GpuTexture texture) = 0;
    virtual void addHalfSize(GpuTexture) {} // a copy of its pixels as they are now, read where it shows much reduced

    // Clears the screen with an RGB colour and takes the vertices that this frame's runs refer to.
    virtual void beginFrame(int width, int height, std::uint32_t color, std::span<const Vertex> vertices) = 0;
    virtual void setClip(const Rect& clip) = 0; // lies within the screen
    virtual void draw(const VertexRun& run) = 0;
    virtual Picture readPixels() = 0; // before `present`
    virtual void present() = 0;

    // The real pixels that show the screen: others than its own once the player has resized the window.
    virtual Rect shownArea(const Rect& screen) const { return screen; }
};
