/*
 * Packs pictures onto one texture. Sizes are counted in cells of one compressed block, arrange()
 * tries growing sheets until all fit, and the constructor then copies each picture with its rim to
 * its place.
 */
#include "output/Sheet.h"

#include "output/compressedTexture.h"

#include <stb/stb_rect_pack.h>
#include <stdexcept>

namespace {

constexpr int rim = 2, shortestSide = 32, longestSide = 4096;

// Cells are whole blocks, so that no compressed block holds pieces of two pictures.
constexpr int cell = compressedBlockSide;

// Adds the rim on both sides and rounds up: with cells of 4 pixels, a width of 10 gives (10 + 4 +
// 3) / 4 = 4 cells. An empty picture still takes one.
int cellsFor(int pixels) {
    return (pixels + 2 * rim + cell - 1) / cell;
}

bool fitInto(std::vector<stbrp_rect>& rects, int width, int height) {
    std::vector<stbrp_node> nodes(static_cast<std::size_t>(width / cell));
    stbrp_context context;
    stbrp_init_target(&context, width / cell, height / cell, nodes.data(), width / cell);
    // The result is 1 only if every rectangle found a place. The rectangles keep their order, so
    // index i still belongs to picture i.
    return stbrp_pack_rects(&context, rects.data(), static_cast<int>(rects.size())) == 1;
}

int endOf(const std::vector<stbrp_rect>& rects) {
    // Starts at 1 so that a sheet without pictures still has one row of cells.
    int end = 1;
    for (const stbrp_rect& rect : rects)
        end = std::max(end, rect.y + rect.h);
    return end * cell;
}

// Finds the places, and gives the clear sheet that holds them, down to the lowest.
Bitmap arrange(std::vector<stbrp_rect>& rects) {
    // Tries 32 x 16, 32 x 32, 64 x 32 and so on up to 4096 x 4096. A failed try does no harm, as
    // the next one sets all places anew.
    for (int width = shortestSide; width <= longestSide; width *= 2)
        for (const int height : {width / 2, width})
            if (fitInto(rects, width, height))
                return {width, endOf(rects)};
    throw std::runtime_error("holds more than fits on one texture");
}

} // namespace

Sheet::Sheet(const std::vector<Bitmap>& pictures) {
    std::vector<stbrp_rect> rects;
    for (const auto& picture : pictures)
        rects.push_back({.w = cellsFor(picture.width), .h = cellsFor(picture.height)});
    bitmap = arrange(rects);

    for (std::size_t i = 0; i < pictures.size(); ++i) {
        const Bitmap& picture = pictures[i];
        const Area place = places.emplace_back(picture.area().moved(rects[i].x * cell + rim, rects[i].y * cell + rim));
        // An empty picture has no edge to repeat, and std::clamp would get an upper bound of -1,
        // below its lower one.
        if (!place.empty())
            place.grown(rim).forEach([&](int x, int y) {
                bitmap.at(x, y) = picture.at(std::clamp(x - place.left, 0, picture.width - 1),
                                             std::clamp(y - place.top, 0, picture.height - 1));
            });
    }
}

std::string xmlLine(const std::string& start, const std::vector<std::pair<const char*, int>>& numbers,
                    const std::string& end) {
    std::string line = start;
    for (const auto& [name, value] : numbers)
        line += std::string(" ") + name + "=\"" + std::to_string(value) + '"';
    return line + end + '\n';
}
