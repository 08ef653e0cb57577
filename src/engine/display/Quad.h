// A rectangle of one colour, and the base of images. Its own size is fixed; `setWidth` and `setHeight` scale it.
// It belongs to its parent, like every display object.
#pragma once

#include "engine/display/DisplayObject.h"

class Quad : public DisplayObject {
public:
    Quad(double width, double height, std::uint32_t color = 0xFFFFFF);

    std::uint32_t color() const { return color_; } // RGB; an image is multiplied by it
    void setColor(std::uint32_t value);

protected:
    const Rect& area() const { return area_; }
    void setArea(double width, double height);

    std::optional<Rect> hitArea() const override { return area_; }
    void render(Renderer& renderer) override;

private:
    Rect area_;
    std::uint32_t color_;
};
