// The graphics device on OpenGL ES 3, or a desktop's OpenGL 3.3. It owns its programs and buffers; the context must be
// current all its life. The window that it draws into outlives it.
#pragma once

#include "engine/render/Gpu.h"

struct GlFunctions;

class GlSurface {
public:
    virtual Point pixelSize() const = 0;
    virtual Rect screenArea() const = 0; // the pixels that show the screen
    virtual void swapBuffers() = 0;

protected:
    ~GlSurface() = default;
};

class GlGpu : public Gpu {
public:
    explicit GlGpu(GlSurface& surface); // throws when the shaders are refused
    ~GlGpu() override;

    GpuTexture makeTexture(int width, int height) override;
    GpuTexture makeEtc2Texture(int width, int height, ByteView blocks) override;
    void fillTexture(GpuTexture texture, int x, int y, const Picture& picture) override;
    void dropTexture(GpuTexture texture) override;
    void addHalfSize(GpuTexture texture) override;

    void beginFrame(int width, int height, std::uint32_t color, std::span<const Vertex> vertices) override;
    void setClip(const Rect& clip) override;
    void draw(const VertexRun& run) override;
    Picture readPixels() override;
    void present() override { surface.swapBuffers(); }
    Rect shownArea(const Rect&) const override;

private:
    struct Box {
        int x, y, width, height; // from the bottom left corner
    };

    void reserveIndices(std::size_t quads);
    Box toBox(const Rect& onScreen) const;

    GlSurface& surface;
    const std::unique_ptr<const GlFunctions> gl;
    // By the number of textures that they read. The last two are slower, and leave pixels unsmoothed where asked to.
    const std::array<unsigned, 5> programs;
    const bool decodesEtc2; // in the driver's place
    unsigned programInUse = 0, vertexArray = 0, vertexBuffer = 0, indexBuffer = 0;
    std::size_t indexedQuads = 0;
    Rect screen, area;
    double surfaceHeight = 0;
};
