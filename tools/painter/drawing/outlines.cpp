/*
 * Lays coloured bands or a shadow under a layer's paint. For the bands, the distance from the
 * paint is measured once for the whole area, and each band then covers the pixels up to its outer
 * rim.
 */
#include "drawing/outlines.h"

namespace {

constexpr float faintestPaint = 0.1f, solidPaint = 0.99f;

// How far each pixel lies from a layer's paint, as far as `reach`. A half-covered pixel has the edge at its centre.
class Distances {
public:
    Distances(const Layer& layer, int reach)
        : area(layer.area().grown(reach)), values(static_cast<std::size_t>(area.width() * area.height()), HUGE_VALF) {
        layer.area().forEach([&](int x, int y) {
            const float alpha = layer.get(x, y).a;
            // A full pixel starts at -0.5, since its edge lies half a pixel beyond its centre.
            // Only edge pixels spread to others; for the ones within, some edge pixel lies nearer
            // to the outside, so they mark just themselves.
            if (alpha >= faintestPaint)
                spreadFrom(x, y, 0.5f - alpha, isAtEdge(layer, x, y) ? reach : 0);
        });
    }

    float& at(int x, int y) { return values[static_cast<std::size_t>((y - area.top) * area.width() + x - area.left)]; }

    const Area area;

private:
    static bool isAtEdge(const Layer& layer, int x, int y) {
        return std::min({layer.get(x - 1, y).a, layer.get(x + 1, y).a, layer.get(x, y - 1).a, layer.get(x, y + 1).a}) <
               solidPaint;
    }

    void spreadFrom(int x, int y, float own, int reach) {
        Area{0, 0, 1, 1}.grown(reach).forEach([&](int dx, int dy) {
            float& distance = at(x + dx, y + dy);
            distance = std::min(distance, own + std::sqrt(static_cast<float>(dx * dx + dy * dy)));
        });
    }

    std::vector<float> values;
};

} // namespace

Layer outlined(const Layer& layer, const std::vector<Band>& bands) {
    if (layer.area().empty())
        return layer;
    double reach = 0;
    for (const auto& band : bands)
        reach += band.width;
    // The room beyond the bands holds the rounding and the faded rim.
    Distances distances(layer, rounded(reach) + 2);
    Layer result(distances.area);
    // From the outermost band inwards, each over the last: widths 3 and 2 are painted out to 5,
    // then to 3.
    for (auto band = bands.rbegin(); band != bands.rend(); reach -= band++->width)
        distances.area.forEach([&](int x, int y) {
            const float cover = std::clamp(static_cast<float>(reach) + 0.5f - distances.at(x, y), 0.f, 1.f);
            result.at(x, y) = band->fill.at(x, y) * cover + result.at(x, y) * (1 - cover);
        });
    result.paint(layer);
    return result;
}

Layer shadowed(const Layer& layer, int drop, const Fill& fill) {
    Layer result = layer;
    result.moveBy(0, drop);
    fill.dye(result);
    result.paint(layer);
    return result;
}
