/*
 * Goes through the pixels of the quad's bounding box that lie inside the clip, maps each pixel's
 * middle back to shares of the quad's two edges, and blends the texel found there onto the screen.
 * Colour, alpha and flags come from the first corner alone. The quad is taken for a parallelogram:
 * the fourth corner only helps to find the box.
 */
#include "support/paintQuad.h"

#include "engine/render/Gpu.h"
#include "engine/texture/Picture.h"

#include <algorithm>
#include <cmath>

namespace {

// Colours count as already multiplied by their alpha, so only what lies behind is dimmed. A texel
// of red 128 and alpha 128, in white paint of full alpha over red 200, gives 128 + 200 * 127 / 255
// = 227.
void blend(std::uint8_t* pixel, const std::uint8_t* texel, const Vertex& paint) {
    const int alpha = texel[3] * paint.alpha / 255;
    int color[] = {texel[0] * paint.red / 255, texel[1] * paint.green / 255, texel[2] * paint.blue / 255};
    if (paint.grey)
        std::ranges::fill(color, (3 * color[0] + 5 * color[1] + 2 * color[2]) / 10);
    const int shown = paint.opaque ? 0 : 255 - alpha;
    for (int channel = 0; channel < 3; ++channel)
        pixel[channel] = static_cast<std::uint8_t>(std::min(255, color[channel] + pixel[channel] * shown / 255));
}

// The place in a row of texels that lies at `share` of the way between two coordinates of the texture.
std::size_t texelAt(double share, float from, float to, int count) {
    // A mirrored quad runs from 1 to 0, where a share of 0 gives the count itself, one past the
    // last texel.
    return std::min(static_cast<int>((from + share * (to - from)) * count), count - 1);
}

// A pixel belongs to the quad when its middle does.
int firstPixelFrom(double place) {
    // 10.5 gives 10 and 10.6 gives 11. It serves for the exclusive end too, so upright quads that
    // share an edge share no pixel.
    return static_cast<int>(std::ceil(place - 0.5));
}

} // namespace

void paintQuad(Picture& screen, const Vertex* corners, const Picture* texture, const Rect& clip) {
    const Vertex &start = corners[0], &right = corners[1], &below = corners[2], &opposite = corners[3];
    const double rightX = right.x - start.x, rightY = right.y - start.y;
    const double belowX = below.x - start.x, belowY = below.y - start.y;
    const double area = rightX * belowY - rightY * belowX;
    // Without an area there is nothing to fill, and the shares below would be divided by zero.
    if (area == 0 || (texture && texture->pixels.empty()))
        return;

    const auto [left, lastX] = std::minmax({start.x, right.x, below.x, opposite.x});
    const auto [top, lastY] = std::minmax({start.y, right.y, below.y, opposite.y});
    const int firstColumn = firstPixelFrom(std::max<double>(left, clip.x));
    const int endColumn = firstPixelFrom(std::min<double>(lastX, clip.right()));
    const int endRow = firstPixelFrom(std::min<double>(lastY, clip.bottom()));
    constexpr std::uint8_t white[] = {255, 255, 255, 255};
    for (int row = firstPixelFrom(std::max<double>(top, clip.y)); row < endRow; ++row)
        for (int column = firstColumn; column < endColumn; ++column) {
            const double x = column + 0.5 - start.x, y = row + 0.5 - start.y;
            // With edges of (10, 0) and (0, 20) the area is 200, and a middle at (2.5, 5) lies at
            // 0.25 across and 0.25 down. A mirrored quad has a negative area, which cancels the
            // sign of the numerators.
            const double across = (x * belowY - y * belowX) / area, down = (y * rightX - x * rightY) / area;
            if (across < 0 || across >= 1 || down < 0 || down >= 1)
                continue;
            const std::uint8_t* texel = white;
            if (texture)
                texel = &texture->pixels[4 * (texelAt(down, start.v, below.v, texture->height) * texture->width +
                                              texelAt(across, start.u, right.u, texture->width))];
            blend(&screen.pixels[4 * (static_cast<std::size_t>(row) * screen.width + column)], texel, start);
        }
}
