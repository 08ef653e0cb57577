/*
 * Paints, cuts, resizes and turns sheets of colour. Colours are already multiplied by alpha, so
 * plain sums and weighted means blend them. Reading outside a layer through `get` gives clear
 * paint, which lets `sample` run past the edge and fade it out.
 */
#include "drawing/Layer.h"

#include <stb/stb_image_resize.h>

Layer::Layer(const Area& area)
    : area_(area.empty() ? Area{} : area), pixels(static_cast<std::size_t>(area_.width() * area_.height())) {}

Area Layer::paintedArea() const {
    constexpr float faintest = 0.01f;
    Area painted;
    area_.forEach([&](int x, int y) {
        if (get(x, y).a > faintest && !painted.contains(x, y))
            painted = painted.joined({x, y, x + 1, y + 1});
    });
    return painted;
}

void Layer::paint(const Layer& above, Mode mode) {
    // Only `over` can add paint beyond the layer's edge, so only it enlarges the layer.
    if (const auto both = area_.joined(above.area_); mode == Mode::over && both != area_)
        *this = cut(both);
    above.area_.within(area_).forEach([&](int x, int y) {
        const Colour added = above.pixels[above.indexOf(x, y)];
        Colour& ground = at(x, y);
        // For ground alpha 0.5 and added alpha 0.4, over gives 0.4 + 0.3 = 0.7, inside gives 0.2 +
        // 0.3 = 0.5, the ground's own, and erase leaves 0.3.
        const float share = mode == Mode::over ? 1 : mode == Mode::inside ? ground.a : 0;
        ground = added * share + ground * (1 - added.a);
    });
}

void Layer::fade(float alpha) {
    for (auto& pixel : pixels)
        pixel = pixel * alpha;
}

Layer Layer::cut(const Area& area) const {
    Layer result(area);
    area.within(area_).forEach([&](int x, int y) { result.at(x, y) = pixels[indexOf(x, y)]; });
    return result;
}

Layer Layer::resized(const Area& area, bool smooth) const {
    Layer result(area);
    if (area.empty() || area_.empty())
        return result;
    constexpr int channels = 4, alphaChannel = 3;
    stbir_resize_float_generic(&pixels.front().r, area_.width(), area_.height(), 0, &result.pixels.front().r,
                               area.width(), area.height(), 0, channels, alphaChannel, STBIR_FLAG_ALPHA_PREMULTIPLIED,
                               STBIR_EDGE_ZERO, smooth ? STBIR_FILTER_CUBICBSPLINE : STBIR_FILTER_CATMULLROM,
                               STBIR_COLORSPACE_LINEAR, nullptr);
    // The sharper filter overshoots at edges, and no colour channel may end above alpha.
    for (auto& pixel : result.pixels) {
        const float alpha = std::clamp(pixel.a, 0.f, 1.f);
        pixel = {std::clamp(pixel.r, 0.f, alpha), std::clamp(pixel.g, 0.f, alpha), std::clamp(pixel.b, 0.f, alpha),
                 alpha};
    }
    return result;
}

Layer Layer::turned(Point centre, double degrees, Point mirror) const {
    if (area_.empty())
        return *this;
    const Point across = Point{mirror.x, 0}.turned(degrees), down = Point{0, mirror.y}.turned(degrees);
    Area reach;
    for (const int x : {area_.left, area_.right})
        for (const int y : {area_.top, area_.bottom}) {
            // A corner alone may cover no pixel; growing by 1 gives it an extent and leaves room
            // for the blending in `sample`.
            const Point corner = centre + across * (x - centre.x) + down * (y - centre.y);
            reach = reach.joined(Area::around({corner.x, corner.y}).grown(1));
        }
    Layer result(reach);
    reach.forEach([&](int x, int y) {
        const Point offset = Point{x + 0.5, y + 0.5} - centre;
        // Goes backwards from each target pixel, so no holes appear. `across` and `down` are
        // perpendicular and of length 1, so the two products undo turn and mirroring.
        result.at(x, y) = sample(centre + Point{offset.dot(across), offset.dot(down)});
    });
    return result;
}

Colour Layer::sample(Point point) const {
    // Blends the four pixels whose centres surround the point: x 4.0 takes half of column 3 and
    // half of column 4, x 3.5 takes column 3 alone.
    const int x = rounded(point.x) - 1, y = rounded(point.y) - 1;
    const auto right = static_cast<float>(point.x - 0.5 - x), lower = static_cast<float>(point.y - 0.5 - y);
    const auto row = [&](int at) { return get(x, at) * (1 - right) + get(x + 1, at) * right; };
    return row(y) * (1 - lower) + row(y + 1) * lower;
}
