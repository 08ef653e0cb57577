// A graphics device that remembers what it was asked: its textures and the last frame drawn. It paints that frame only
// when its pixels are read, and then by itself. The engine owns it.
#pragma once

#include "engine/render/Gpu.h"
#include "engine/texture/Picture.h"

#include <map>

class RecordingGpu : public Gpu {
public:
    GpuTexture makeTexture(int width, int height) override;
    GpuTexture makeEtc2Texture(int width, int height, ByteView blocks) override;
    void fillTexture(GpuTexture texture, int x, int y, const Picture& picture) override;
    void dropTexture(GpuTexture texture) override;

    void beginFrame(int width, int height, std::uint32_t color, std::span<const Vertex> given) override;
    void setClip(const Rect& given) override { clip = given; }
    void draw(const VertexRun& run) override;
    Picture readPixels() override; // each the very texel that lies there, never a mixture
    void present() override;

    int quadCount() const { return static_cast<int>(vertices.size() / 4); }
    Rect quadBounds(int index) const; // in device pixels

    struct Draw {
        VertexRun run;
        Rect clip;

        bool operator==(const Draw&) const = default;
    };

    std::map<GpuTexture, Picture> textures; // a compressed one is left empty
    std::vector<Vertex> vertices;
    std::vector<Draw> draws;
    int framesDrawn = 0, framesRepeated = 0; // a repeated one shows what the frame before it did

private:
    GpuTexture lastTexture = 0;
    int width = 0, height = 0;
    std::uint32_t background = 0;
    Rect clip;
    bool texturesChanged = false;
    std::vector<Vertex> lastVertices;
    std::vector<Draw> lastDraws;
};
