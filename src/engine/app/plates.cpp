/*
 * Paints each layer over the result of the ones before it, straight into the picture's bytes. For
 * every pixel a layer works out how much of it the rounded rectangle covers and moves the four
 * channels that far towards the layer's colour. A later layer therefore hides an earlier one
 * wherever it is opaque.
 */
#include "engine/app/plates.h"

#include <algorithm>
#include <cmath>

namespace {

// How much of the pixel with this centre lies inside the rounded rectangle.
double coverage(const Rect& rect, double radius, double x, double y) {
    // Both distances count from the centre of the nearest corner circle, so one radius serves
    // straight edges and corners. With radius 2, a pixel centre half a unit inside a straight edge
    // has distance 1.5 and coverage 1; exactly on the edge it has 0.5.
    const double outX = std::abs(x - rect.x - rect.width / 2) - rect.width / 2 + radius;
    const double outY = std::abs(y - rect.y - rect.height / 2) - rect.height / 2 + radius;
    const double distance = outX > 0 && outY > 0 ? std::hypot(outX, outY) : std::max(outX, outY);
    return std::clamp(radius - distance + 0.5, 0.0, 1.0);
}

void paintLayer(Picture& picture, const PlateLayer& layer, double unit) {
    const double inset = layer.inset * unit;
    const Rect rect{inset, inset, picture.width - 2 * inset, picture.height - 2 * inset - layer.footInset * unit};
    // Also keeps the division by the height below away from zero.
    if (rect.empty())
        return;
    std::uint8_t* pixel = picture.pixels.data();
    for (int y = 0; y < picture.height; ++y) {
        const double down = std::clamp((y - rect.y) / rect.height, 0.0, 1.0);
        const auto channel = [&](int shift) {
            return std::lerp<double>(layer.topColor >> shift & 0xFF, layer.footColor >> shift & 0xFF, down);
        };
        const double color[] = {channel(16), channel(8), channel(0), 255};
        for (int x = 0; x < picture.width; ++x, pixel += 4) {
            const double alpha = layer.alpha * coverage(rect, layer.radius * unit, x + 0.5, y + 0.5);
            // The 0.5 rounds to the nearest byte. Opacity is blended like a colour: over a zero
            // pixel, 200 at alpha 0.5 gives 100 with opacity 128.
            for (int i = 0; i < 4; ++i)
                pixel[i] = static_cast<std::uint8_t>(pixel[i] + (color[i] - pixel[i]) * alpha + 0.5);
        }
    }
}

} // namespace

Picture paintPlate(int width, int height, double unit, std::initializer_list<PlateLayer> layers) {
    Picture picture = Picture::filled(width, height);
    for (const PlateLayer& layer : layers)
        paintLayer(picture, layer, unit);
    return picture;
}
