/*
 * Lays a picture out as nine quads in three columns and three rows. The setters store their values
 * through `change`, which invalidates only on a real difference, and `validate` then rebuilds the
 * batch from size, grid and texture scale. A width below the picture's own is reached by scaling
 * the whole image.
 */
#include "ui/widgets/Scale9Image.h"

#include "engine/display/QuadBatch.h"

#include <array>

namespace {

struct Band {
    double start, length;
};

// Along one axis: the two ends keep their length and the middle takes what is left, which may be less than nothing.
std::array<Band, 3> bands(double pictureLength, double gridStart, double gridLength, double scale, double length) {
    // A picture 100 long with its grid from 30 to 70, drawn 200 long at scale 1, gets two ends of
    // 30 and a middle of 140. Drawn 50 long, its middle would be -10.
    const double first = gridStart * scale;
    const double last = (pictureLength - gridStart - gridLength) * scale;
    return {{{0, first}, {first, length - first - last}, {length - last, last}}};
}

} // namespace

Scale9Image::Scale9Image(Scale9Textures textures, double textureScale)
    : textures_(std::move(textures)), textureScale_(textureScale) {}

void Scale9Image::init() {
    Sprite::init();
    batch = add<QuadBatch>();
    // The image takes touches by its `hitArea`, not by its quads.
    batch->touchable = false;
    readjustSize();
    // `readjustSize` invalidates only when the size differs, and the first layout must not depend
    // on that.
    invalidate();
}

template <class T>
void Scale9Image::change(T& member, const T& value) {
    if (member == value)
        return;
    member = value;
    invalidate();
}

void Scale9Image::setTextures(const Scale9Textures& value) {
    change(textures_, value);
}

void Scale9Image::setWidth(double value) {
    // While squeezed, `size.width` is the picture's width and not the one on show, so an equal
    // value is no reason to stop.
    if (value == size.width && !squeezed)
        return;
    const double pictureWidth = textures_.texture()->frame().width;
    // A picture 80 wide set to 20 is laid out at 80 and scaled by 0.25. The second test keeps a
    // zero width out of the division.
    squeezed = value < pictureWidth && pictureWidth > 0;
    if (squeezed)
        setScaleX(value / pictureWidth);
    else
        setScale(1);
    change(size.width, squeezed ? pictureWidth : value);
}

void Scale9Image::setHeight(double value) {
    change(size.height, value);
}

void Scale9Image::readjustSize() {
    const Rect& frame = textures_.texture()->frame();
    setSize(frame.width * textureScale_, frame.height * textureScale_);
}

void Scale9Image::setTextureScale(double value) {
    change(textureScale_, value);
}

void Scale9Image::setSmoothing(Smoothing value) {
    change(smoothing_, value);
}

void Scale9Image::setColor(std::uint32_t value) {
    change(color_, value);
}

void Scale9Image::validate() {
    const Rect& frame = textures_.texture()->frame();
    const Rect& grid = textures_.grid();
    const auto columns = bands(frame.width, grid.x, grid.width, textureScale_, size.width);
    const auto rows = bands(frame.height, grid.y, grid.height, textureScale_, size.height);
    batch->reset();
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Rect place{columns[column].start, rows[row].start, columns[column].length, rows[row].length};
            if (!place.empty())
                batch->add(textures_.piece(column, row), place, color_, smoothing_);
        }
}
