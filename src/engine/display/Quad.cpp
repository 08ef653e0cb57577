/*
 * Draws one rectangle that starts at its own origin, and redraws only when its colour or size
 * differs.
 */
#include "engine/display/Quad.h"

#include "engine/render/Renderer.h"

Quad::Quad(double width, double height, std::uint32_t color) : area_{0, 0, width, height}, color_(color & 0xFFFFFF) {}

void Quad::setColor(std::uint32_t value) {
    // Masked before the comparison, so a different top byte alone causes no redraw.
    value &= 0xFFFFFF;
    if (std::exchange(color_, value) != value)
        redraw();
}

void Quad::setArea(double width, double height) {
    const Rect area{0, 0, width, height};
    if (std::exchange(area_, area) != area)
        redraw();
}

void Quad::render(Renderer& renderer) {
    renderer.addSolid(area_, color_);
}
