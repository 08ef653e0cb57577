/*
 * Cuts the nine pieces once, in the constructor, from the edges of the grid.
 */
#include "engine/display/Scale9Textures.h"

#include <stdexcept>

namespace {

Ref<Texture> cut(const Ref<Texture>& texture, const Rect& cell) {
    if (cell.empty())
        return nullptr;
    // Cells count from the picture with margins, regions from the stored pixels. With frame.x =
    // -5, a cell at 0 of width 20 spans -5 to 15; the region is cut to 0 to 15, and the piece's
    // frame starts at -5 again.
    const Rect cellInPixels{cell.x + texture->frame().x, cell.y + texture->frame().y, cell.width, cell.height};
    const Rect region = cellInPixels.intersection({0, 0, texture->width(), texture->height()});
    return Texture::fromTexture(texture, region,
                                Rect{cellInPixels.x - region.x, cellInPixels.y - region.y, cell.width, cell.height});
}

} // namespace

Scale9Textures::Scale9Textures(Ref<Texture> texture, const Rect& grid) : texture_(std::move(texture)), grid_(grid) {
    if (!texture_)
        throw std::invalid_argument("a nine-slice set needs a texture");
    // Four edges bound three cells: a grid at 10, 30 wide, in a picture of 50 gives 0, 10, 40, 50.
    const double xs[] = {0, grid.x, grid.right(), texture_->frame().width};
    const double ys[] = {0, grid.y, grid.bottom(), texture_->frame().height};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column)
            pieces[row * 3 + column] =
                cut(texture_, {xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]});
    }
}
