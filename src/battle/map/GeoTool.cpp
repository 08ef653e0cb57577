/*
 * Converts between pixels and cells, and lists the cells along a line between two of them. `each`
 * first treats the line as running right and down with its longer side along the columns.
 * `diagonalLine` or `shallowLine` gives the offsets for that, which `each` then turns back to the
 * real direction.
 */
#include "battle/map/GeoTool.h"

#include "engine/base/numbers.h"

#include <cmath>

namespace {

// Offsets from the start of a line that goes `along` cells to the right and fewer, `across`, downwards.
std::vector<Tile> shallowLine(int along, int across) {
    const double slope = double(across) / along;
    std::vector<Tile> cells{{0, 0}};
    int row = 0;
    const auto inRow = [&](double height) { return std::abs(height - row) < 0.5; };
    for (int column = 1; column <= along; ++column) {
        // The line's height at the column's left and right borders. For 2 along and 1 down, column
        // 1 runs from 0.25 to 0.75 and takes rows 0 and 1, column 2 only row 1.
        const double entering = (column - 0.5) * slope, leaving = (column + 0.5) * slope;
        if (inRow(entering) || inRow(leaving))
            cells.push_back({column, row});
        if (!inRow(leaving))
            cells.push_back({column, ++row});
    }
    return cells;
}

std::vector<Tile> diagonalLine(int length) {
    std::vector<Tile> cells;
    for (int step = 0; step <= length; ++step) {
        cells.push_back({step, step});
        if (step > 0)
            cells.push_back({step - 1, step});
        if (step < length)
            cells.push_back({step + 1, step});
    }
    return cells;
}

} // namespace

Tile GeoTool::cellAt(Point pixel) {
    return {toInt32(pixel.x / MAP_GRID_WIDTH), toInt32(pixel.y / MAP_GRID_HEIGHT)};
}

std::vector<Point> GeoTool::GridPath2Pix(const std::vector<Tile>& path) {
    std::vector<Point> pixels;
    for (const Tile cell : path)
        pixels.push_back(
            {double(cell.x) * MAP_GRID_WIDTH + HALF_GRID_WIDTH, double(cell.y) * MAP_GRID_HEIGHT + HALF_GRID_HEIGHT});
    return pixels;
}

std::vector<Tile> Diagonal::each(Tile a, Tile b) {
    const Tile origin = a.x < b.x ? a : b;
    const int dx = std::abs(a.x - b.x), dy = std::abs(a.y - b.y);
    const int down = (a.x < b.x) == (a.y < b.y) ? 1 : -1;

    // Equal sides go to `diagonalLine`, also 0 and 0 for a single cell, so `shallowLine` never
    // divides by 0 and its slope stays below 1.
    std::vector<Tile> cells = dx == dy ? diagonalLine(dx) : shallowLine(std::max(dx, dy), std::min(dx, dy));
    for (Tile& cell : cells) {
        if (dx < dy)
            std::swap(cell.x, cell.y);
        cell = {origin.x + cell.x, origin.y + down * cell.y};
    }
    return cells;
}
