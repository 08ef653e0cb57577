/*
 * Turns the display tree into a flat list of quads in drawing order. `prepare` runs first, then
 * `addStage` sets the starting state and lets the stage render itself. Rendering calls back into
 * the `add` functions, which go down to children or write quads with the state of the moment. Each
 * object's changes to that state are undone after it.
 */
#include "engine/render/Renderer.h"

#include "engine/display/Stage.h"
#include "engine/texture/TextureStore.h"

namespace {

// Validating one object may ask the same of another that has had its turn.
constexpr int mostValidationRounds = 8;

QuadList::Corner corner(const Matrix& matrix, double x, double y) {
    const Point point = matrix.apply(Point{x, y});
    return {static_cast<float>(point.x), static_cast<float>(point.y)};
}

// Works channel by channel and rounds down: 0x80 times 0x80 gives 0x40, and white leaves the other
// colour as it is. The top byte is dropped.
std::uint32_t multiplied(std::uint32_t one, std::uint32_t other) {
    std::uint32_t product = 0;
    for (const int shift : {0, 8, 16})
        product |= (one >> shift & 0xFF) * (other >> shift & 0xFF) / 255 << shift;
    return product;
}

} // namespace

Renderer::Renderer(QuadList& list) : list(list) {
    list.reset();
}

// Stops early once nothing is changed or `validateTree` returns false. The flag is only read here;
// `addStage` clears it.
bool Renderer::prepare(Stage& stage) {
    DisplayObject& root = stage;
    for (int round = 0; round < mostValidationRounds && root.changed && root.validateTree();)
        ++round;
    return root.changed;
}

void Renderer::addStage(Stage& stage, const Rect& viewport) {
    // Stretches the stage over the viewport: 800 units on 1600 pixels give a scale of 2. A stage
    // of zero width or height would divide by zero.
    const Matrix fit{viewport.width / stage.stageWidth(),   0,          0,
                     viewport.height / stage.stageHeight(), viewport.x, viewport.y};
    state = {fit, static_cast<float>(stage.alpha()), stage.grey(), viewport};
    DisplayObject& root = stage;
    if (root.visible_)
        root.render(*this);
    root.changed = false;
}

void Renderer::add(DisplayObject& object) {
    if (!object.visible_ || object.alpha_ == 0)
        return;
    const State outer = state;
    // The object's own transform applies first, then its parent's.
    state.matrix = object.transform().then(outer.matrix);
    state.alpha *= static_cast<float>(object.alpha_);
    state.grey |= object.grey_;
    object.render(*this);
    object.changed = false;
    // Also ends any clip that the object set with `clipTo`, so its siblings do not inherit it.
    state = outer;
}

void Renderer::add(const QuadList& kept) {
    for (const QuadList::Section& section : kept.sections) {
        const std::optional<Rect> clip = section.clip ? clipped(*section.clip) : state.clip;
        // Copies each quad, so the kept list stays in its own coordinates and can be drawn again
        // elsewhere. `kept` must not be the list being written.
        for (QuadList::Entry quad : kept.quadsOf(section)) {
            for (QuadList::Corner& each : quad.corners)
                each = corner(state.matrix, each.x, each.y);
            quad.alpha *= state.alpha;
            quad.grey |= state.grey;
            list.add(quad, clip);
        }
    }
}

void Renderer::addSolid(const Rect& place, std::uint32_t color) {
    list.add(quadAt(place, color), state.clip);
}

void Renderer::addTextured(const Texture& texture, const Rect& source, const Rect& place, const Paint& paint) {
    const Texture::Source& pixels = *texture.source;
    const bool solid = pixels.kind == Texture::Source::Kind::solid;
    // A picture that has no texture yet draws nothing; a solid source needs none.
    if (pixels.disposed || source.empty() || !(solid || pixels.place.texture))
        return;

    QuadList::Entry quad = quadAt(place, solid ? multiplied(paint.color, pixels.color) : paint.color);
    // At any alpha below 1 the quad must blend, even if its paint asks not to.
    quad.opaque = !paint.blended && state.alpha == 1;
    if (solid) {
        // The top byte of a solid's colour is its alpha: 0x80 gives about 0.5.
        quad.alpha *= static_cast<float>(pixels.color >> 24) / 255;
    } else {
        const TexturePlace& at = pixels.place;
        // Adds up the picture's place in its texture, the region and the source: 100 + 20 + 8 is
        // 128, which is 0.25 in a texture 512 wide.
        const double left = at.x + texture.region.x + source.x, top = at.y + texture.region.y + source.y;
        quad.left = static_cast<float>(left / at.textureWidth);
        quad.top = static_cast<float>(top / at.textureHeight);
        quad.right = static_cast<float>((left + source.width) / at.textureWidth);
        quad.bottom = static_cast<float>((top + source.height) / at.textureHeight);
        quad.texture = at.texture;
        quad.unsmoothed = paint.smoothing == Smoothing::none;
    }
    list.add(quad, state.clip);
}

// Can only narrow the clip in force, never widen it.
void Renderer::clipTo(const Rect& rect) {
    state.clip = clipped(rect);
}

// Members not named here are zero, so the quad has no texture and is not opaque until the caller
// says so.
QuadList::Entry Renderer::quadAt(const Rect& place, std::uint32_t color) const {
    const Matrix& matrix = state.matrix;
    return {.corners = {corner(matrix, place.x, place.y), corner(matrix, place.right(), place.y),
                        corner(matrix, place.x, place.bottom()), corner(matrix, place.right(), place.bottom())},
            .color = color,
            .alpha = state.alpha,
            .grey = state.grey};
}

Rect Renderer::clipped(const Rect& rect) const {
    const Rect mapped = state.matrix.apply(rect);
    return state.clip ? mapped.intersection(*state.clip) : mapped;
}
