// Quads in drawing order, cut into sections by their clip rectangles: a whole screen, or what a flattened sprite keeps.
// It holds no texture, so it goes stale as soon as any texture is filled, moved or dropped.
#pragma once

#include "engine/render/Gpu.h"

#include <optional>

struct QuadList {
    struct Corner {
        float x, y;
    };

    struct Entry {
        Corner corners[4];
        float left, top, right, bottom; // texture coordinates
        GpuTexture texture;
        std::uint32_t color; // RGB
        float alpha;
        bool grey, unsmoothed, opaque;
    };

    struct Section {
        std::optional<Rect> clip;
        std::size_t first, count;
    };

    bool stale() const;
    void reset();
    void add(const Entry& quad, const std::optional<Rect>& clip);
    std::span<const Entry> quadsOf(const Section& section) const {
        return {quads.data() + section.first, section.count};
    }

    std::vector<Entry> quads;
    std::vector<Section> sections;

private:
    std::uint64_t textureRevision = 0;
};
