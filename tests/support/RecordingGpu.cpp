#include "support/RecordingGpu.h"

#include "engine/texture/Picture.h"

#include <gtest/gtest.h>

GpuTexture RecordingGpu::makeTexture(int, int) {
    textures.insert(++lastTexture);
    return lastTexture;
}

GpuTexture RecordingGpu::makeEtc2Texture(int width, int height, ByteView) {
    return makeTexture(width, height);
}

void RecordingGpu::fillTexture(GpuTexture texture, int, int, const Picture&) {
    EXPECT_TRUE(textures.contains(texture)) << "filled a texture that does not exist";
    texturesChanged = true;
}

void RecordingGpu::dropTexture(GpuTexture texture) {
    EXPECT_EQ(textures.erase(texture), 1u) << "dropped a texture that does not exist";
}

void RecordingGpu::beginFrame(int, int, std::uint32_t, std::span<const Vertex> given) {
    lastVertices.swap(vertices);
    lastDraws.swap(draws);
    vertices.assign(given.begin(), given.end());
    draws.clear();
}

void RecordingGpu::draw(const VertexRun& run) {
    for (const GpuTexture texture : run.textures)
        EXPECT_TRUE(!texture || textures.contains(texture)) << "drew with a texture that does not exist";
    draws.push_back({run, clip});
}

void RecordingGpu::present() {
    ++framesDrawn;
    if (!std::exchange(texturesChanged, false) && vertices == lastVertices && draws == lastDraws)
        ++framesRepeated;
}

Picture RecordingGpu::readPixels() {
    throw std::logic_error("a recording device has no pixels");
}

Rect RecordingGpu::quadBounds(int index) const {
    const auto corner = [&](int which) {
        const Vertex& vertex = vertices.at(4 * index + which);
        return Rect{vertex.x, vertex.y, 0, 0};
    };
    return corner(0).united(corner(1)).united(corner(2)).united(corner(3));
}
