/*
 * Draws a texture over the rectangle inherited from the quad, which also supplies the hit area and
 * the colour. Its setters ask for a redraw only when something differs.
 */
#include "engine/display/Image.h"

#include "engine/render/Renderer.h"

Image::Image(Ref<Texture> texture) : Quad(0, 0), texture_(std::move(texture)) {
    readjustSize();
}

void Image::setTexture(Ref<Texture> value) {
    if (value == texture_)
        return;
    texture_ = std::move(value);
    redraw();
}

void Image::readjustSize() {
    // Without a texture the area becomes empty. `setArea` leaves the scale alone, so only the
    // unscaled size changes.
    const Rect frame = texture_ ? texture_->frame() : Rect{};
    setArea(frame.width, frame.height);
}

void Image::setSmoothing(Smoothing value) {
    if (std::exchange(smoothing_, value) != value)
        redraw();
}

void Image::setBlended(bool value) {
    if (std::exchange(blended_, value) != value)
        redraw();
}

void Image::render(Renderer& renderer) {
    if (texture_)
        renderer.addTextured(*texture_, {0, 0, texture_->width(), texture_->height()}, texture_->trimmed(area()),
                             {color(), smoothing_, blended_});
}
