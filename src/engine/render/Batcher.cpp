/*
 * Works in two passes: the first culls the quads and turns them into vertices grouped into draws,
 * the second hands the whole frame to the device. The passes stay apart because `beginFrame` takes
 * all vertices at once, before any draw refers to them. A quad can join only the last draw, which
 * keeps the drawing order.
 */
#include "engine/render/Batcher.h"

#include <algorithm>
#include <utility>

namespace {

// Compares the quad's bounding box with the clip, so a turned quad may pass without covering a
// pixel. Touching an edge is not enough.
bool reaches(const QuadList::Entry& quad, const Rect& clip) {
    const auto& [a, b, c, d] = quad.corners;
    return (a.x > clip.x || b.x > clip.x || c.x > clip.x || d.x > clip.x) &&
           (a.y > clip.y || b.y > clip.y || c.y > clip.y || d.y > clip.y) &&
           std::min({a.x, b.x, c.x, d.x}) < clip.right() && std::min({a.y, b.y, c.y, d.y}) < clip.bottom();
}

// Masks the channel itself, so callers need only shift. Rounds to nearest: 255 at alpha 0.5 gives
// 128. Alpha must lie within 0 and 1, or the result does not fit a byte.
std::uint8_t faded(std::uint32_t channel, float alpha) {
    return static_cast<std::uint8_t>(static_cast<float>(channel & 0xFF) * alpha + 0.5f);
}

} // namespace

void Batcher::draw(const QuadList& list, Gpu& gpu, int width, int height, std::uint32_t background) {
    vertices.clear();
    draws.clear();
    const Rect screen{0, 0, static_cast<double>(width), static_cast<double>(height)};
    for (const QuadList::Section& section : list.sections) {
        const Rect clip = screen.intersection(section.clip.value_or(screen));
        for (const QuadList::Entry& quad : list.quadsOf(section)) {
            if (!clip.empty() && reaches(quad, clip))
                add(quad, clip);
        }
    }

    gpu.beginFrame(width, height, background, vertices);
    std::optional<Rect> clip;
    for (const Draw& each : draws) {
        // `clip` starts empty, so the first draw sets its clip; later ones do so only on a change.
        if (std::exchange(clip, each.clip) != each.clip)
            gpu.setClip(each.clip);
        gpu.draw(each.run);
    }
}

void Batcher::add(const QuadList::Entry& quad, const Rect& clip) {
    const std::uint8_t alpha = faded(0xFF, quad.alpha);
    // The colours round to 0 here too, so blending would change nothing. An opaque quad still
    // covers what lies beneath.
    if (alpha == 0 && !quad.opaque)
        return;
    const std::uint8_t red = faded(quad.color >> 16, quad.alpha), green = faded(quad.color >> 8, quad.alpha),
                       blue = faded(quad.color, quad.alpha), slot = joinDraw(quad.texture, clip);
    // Taken only after `joinDraw`, which may append a draw.
    VertexRun& run = draws.back().run;
    ++run.quadCount;
    run.hasUnsmoothed |= quad.unsmoothed;
    // The low bit of the index picks right, the high bit bottom, which gives the corner order of
    // `Vertex`.
    for (int index = 0; index < 4; ++index) {
        Vertex& vertex = vertices.emplace_back(); // in place: copying it would wait for its single bytes
        vertex = {.x = quad.corners[index].x,
                  .y = quad.corners[index].y,
                  .u = index % 2 ? quad.right : quad.left,
                  .v = index / 2 ? quad.bottom : quad.top,
                  .red = red,
                  .green = green,
                  .blue = blue,
                  .alpha = alpha,
                  .slot = slot,
                  .grey = quad.grey,
                  .unsmoothed = quad.unsmoothed,
                  .opaque = quad.opaque};
    }
}

std::uint8_t Batcher::joinDraw(GpuTexture texture, const Rect& clip) {
    if (!draws.empty() && draws.back().clip == clip) {
        if (!texture)
            return Vertex::untextured;
        // Textures A, B, A get slots 0, 1, 0; a third texture C finds none free and opens a new
        // draw.
        for (const std::uint8_t slot : {0, 1}) {
            GpuTexture& taken = draws.back().run.textures[slot];
            if (!taken || taken == texture) {
                taken = texture;
                return slot;
            }
        }
    }
    // Counts the quads before this one, whose vertices are not added yet: 12 vertices make it quad
    // 3.
    draws.push_back({clip, {.firstQuad = static_cast<int>(vertices.size() / 4), .textures = {texture, 0}}});
    return texture ? 0 : Vertex::untextured;
}
