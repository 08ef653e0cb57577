// A picture drawn at any size: its corners keep theirs, its edges stretch one way and its centre both ways.
// It shares the texture. The pieces are one batch, laid out again only when it is about to be drawn.
#pragma once

#include "engine/display/Scale9Textures.h"
#include "engine/display/Sprite.h"

class QuadBatch;

class Scale9Image : public Sprite {
public:
    explicit Scale9Image(Scale9Textures textures, double textureScale = 1);

    const Scale9Textures& textures() const { return textures_; }
    void setTextures(const Scale9Textures& value); // the image keeps its size

    // The size in which the pieces are laid out. Below the picture's own width the whole image is squeezed by its
    // scale instead, and `width` reads the picture's; a new width at or above it resets both scales.
    double width() const override { return size.width; }
    double height() const override { return size.height; }
    void setWidth(double value) override;
    void setHeight(double value) override;
    void readjustSize();

    double textureScale() const { return textureScale_; }
    Smoothing smoothing() const { return smoothing_; }
    std::uint32_t color() const { return color_; }
    void setTextureScale(double value);
    void setSmoothing(Smoothing value);
    void setColor(std::uint32_t value);

protected:
    void init() override;
    std::optional<Rect> hitArea() const override { return size; }
    void validate() override;

private:
    template <class T>
    void change(T& member, const T& value);

    Scale9Textures textures_;
    Ref<QuadBatch> batch;
    Rect size;
    bool squeezed = false;
    double textureScale_;
    Smoothing smoothing_ = Smoothing::bilinear;
    std::uint32_t color_ = 0xFFFFFF;
};
