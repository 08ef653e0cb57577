// Shows a texture, at first in its natural size (trimmed margins included). It shares the texture and never disposes
// it; without one, or with a disposed one, it draws nothing.
#pragma once

#include "engine/display/Quad.h"
#include "engine/texture/Texture.h"

class Image : public Quad {
public:
    explicit Image(Ref<Texture> texture = nullptr);

    const Ref<Texture>& texture() const { return texture_; }
    void setTexture(Ref<Texture> value); // the image keeps its size
    void readjustSize();                 // takes the texture's natural size and keeps the scale

    Smoothing smoothing() const { return smoothing_; }
    void setSmoothing(Smoothing value);

    void setBlended(bool value); // false: what lies below shows through only in a fade

protected:
    void render(Renderer& renderer) override;

private:
    Ref<Texture> texture_;
    Smoothing smoothing_ = Smoothing::bilinear;
    bool blended_ = true;
};
