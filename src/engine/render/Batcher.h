// Turns a screen's quads into vertices and as few draws as their order allows, two textures to a draw.
// The engine owns it; its memory serves frame after frame.
#pragma once

#include "engine/render/QuadList.h"

class Batcher {
public:
    // Quads that lie outside their clip rectangle or the screen are left out.
    void draw(const QuadList& list, Gpu& gpu, int width, int height, std::uint32_t background);

private:
    struct Draw {
        Rect clip;
        VertexRun run;
    };

    void add(const QuadList::Entry& quad, const Rect& clip);
    std::uint8_t joinDraw(GpuTexture texture, const Rect& clip); // gives the texture's slot

    std::vector<Vertex> vertices;
    std::vector<Draw> draws;
};
