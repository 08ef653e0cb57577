/*
 * Textures live as pictures in a map, and a frame is kept as its vertices plus a list of draws.
 * `beginFrame` moves the previous frame aside, `draw` adds runs, and `present` compares the two
 * frames to count repeats. No pixel is painted until `readPixels` replays the draws in their
 * order.
 */
#include "support/RecordingGpu.h"

#include "support/paintQuad.h"

#include <gtest/gtest.h>

GpuTexture RecordingGpu::makeTexture(int across, int down) {
    // Counts up before use, so handles begin at 1 and 0 stays free to mean no texture, as `draw`
    // takes it.
    textures[++lastTexture] = Picture::filled(across, down);
    return lastTexture;
}

GpuTexture RecordingGpu::makeEtc2Texture(int, int, ByteView) {
    return makeTexture(0, 0);
}

void RecordingGpu::fillTexture(GpuTexture texture, int x, int y, const Picture& picture) {
    EXPECT_TRUE(textures.contains(texture)) << "filled a texture that does not exist";
    textures.at(texture).paste(x, y, picture);
    texturesChanged = true;
}

void RecordingGpu::dropTexture(GpuTexture texture) {
    EXPECT_EQ(textures.erase(texture), 1u) << "dropped a texture that does not exist";
}

void RecordingGpu::beginFrame(int across, int down, std::uint32_t color, std::span<const Vertex> given) {
    width = across;
    height = down;
    background = color;
    // The swaps keep the finished frame for the comparison in `present`. They must come before the
    // new vertices are assigned, or that frame would be lost.
    lastVertices.swap(vertices);
    lastDraws.swap(draws);
    vertices.assign(given.begin(), given.end());
    draws.clear();
}

void RecordingGpu::draw(const VertexRun& run) {
    for (const GpuTexture texture : run.textures)
        EXPECT_TRUE(!texture || textures.contains(texture)) << "drew with a texture that does not exist";
    // The clip is copied into the draw, so a later `setClip` does not touch runs already noted.
    draws.push_back({run, clip});
}

void RecordingGpu::present() {
    ++framesDrawn;
    // The exchange stands first so that it runs at each present and resets the flag; behind a
    // failed comparison it would be skipped, and the change would count against a later frame.
    if (!std::exchange(texturesChanged, false) && vertices == lastVertices && draws == lastDraws)
        ++framesRepeated;
}

Picture RecordingGpu::readPixels() {
    Picture screen = Picture::filled(width, height, 0xFF000000 | background);
    for (const auto& [run, clipOfRun] : draws)
        for (int quad = run.firstQuad; quad < run.firstQuad + run.quadCount; ++quad) {
            // A quad is four vertices in a row, so quad 3 begins at vertex 12. The slot of its
            // first vertex picks the texture for the whole quad.
            const std::uint8_t slot = vertices[4 * quad].slot;
            const Picture* texture = slot == Vertex::untextured ? nullptr : &textures.at(run.textures[slot]);
            paintQuad(screen, &vertices[4 * quad], texture, clipOfRun);
        }
    return screen;
}

// Unites the four corners as rectangles without size, so their order does not matter. An index
// past the last quad throws.
Rect RecordingGpu::quadBounds(int index) const {
    const auto corner = [&](int which) {
        const Vertex& vertex = vertices.at(4 * index + which);
        return Rect{vertex.x, vertex.y, 0, 0};
    };
    return corner(0).united(corner(1)).united(corner(2)).united(corner(3));
}
