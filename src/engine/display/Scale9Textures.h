// A picture cut into nine by a grid rectangle, so that it can be stretched while its corners keep their size.
// A plain value that shares the texture.
#pragma once

#include "engine/texture/Texture.h"

#include <array>

class Scale9Textures {
public:
    // The grid is the centre piece, measured in the picture with its trimmed margins. A null texture is an error.
    Scale9Textures(Ref<Texture> texture, const Rect& grid);

    const Ref<Texture>& texture() const { return texture_; }
    const Rect& grid() const { return grid_; }

    // Column and row count from 0 to 2. A piece's frame is its whole cell; null where the cell has no size.
    const Ref<Texture>& piece(int column, int row) const { return pieces.at(row * 3 + column); }

    bool operator==(const Scale9Textures& other) const { return texture_ == other.texture_ && grid_ == other.grid_; }

private:
    Ref<Texture> texture_;
    Rect grid_;
    std::array<Ref<Texture>, 9> pieces;
};
