// A cell of one of a map's grids, counted from 0, and the four sides of a cell.
#pragma once

#include <array>
#include <compare>

struct Tile {
    int x = 0, y = 0; // column, row

    auto operator<=>(const Tile&) const = default;
};

// In the order of the map file's lists.
enum class Side { top, buttom, left, right };
inline constexpr std::array allSides{Side::top, Side::buttom, Side::left, Side::right};

constexpr Side opposite(Side side) {
    return Side(int(side) ^ 1);
}

constexpr Tile neighbour(Tile tile, Side side) {
    return {tile.x + (side == Side::right) - (side == Side::left),
            tile.y + (side == Side::buttom) - (side == Side::top)};
}
