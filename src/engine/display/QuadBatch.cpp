/*
 * Gathers textured rectangles and hands them to the renderer in the order in which they were
 * added.
 */
#include "engine/display/QuadBatch.h"

#include "engine/render/Renderer.h"

void QuadBatch::add(const Ref<Texture>& texture, const Rect& place, std::uint32_t color, Smoothing smoothing) {
    if (texture)
        addRegion(texture, {0, 0, texture->width(), texture->height()}, texture->trimmed(place), color, smoothing);
}

void QuadBatch::addRegion(const Ref<Texture>& texture, const Rect& source, const Rect& place, std::uint32_t color,
                          Smoothing smoothing) {
    if (!texture)
        return;
    quads_.push_back({texture, source, place, color, smoothing});
    redraw();
}

void QuadBatch::reset() {
    // Resetting an empty batch asks for no redraw.
    if (!quads_.empty())
        redraw();
    quads_.clear();
}

void QuadBatch::dispose() {
    // Lets go of the shared textures, and the batch then has no hit area.
    reset();
    DisplayObject::dispose();
}

std::optional<Rect> QuadBatch::hitArea() const {
    std::optional<Rect> all;
    // Starts from the first quad, not from an empty rectangle at the origin, which could stretch
    // the bounds. An empty batch gives no area.
    for (const Entry& quad : quads_)
        all = all ? all->united(quad.place) : quad.place;
    return all;
}

void QuadBatch::render(Renderer& renderer) {
    for (const Entry& quad : quads_)
        renderer.addTextured(*quad.texture, quad.source, quad.place, {quad.color, quad.smoothing});
}
