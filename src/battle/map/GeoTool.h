// The geometry of a map's movement grid.
#pragma once

#include "battle/map/Tile.h"
#include "engine/base/geometry.h"

#include <vector>

namespace GeoTool {

constexpr int MAP_GRID_WIDTH = 32, MAP_GRID_HEIGHT = 32;
constexpr int HALF_GRID_WIDTH = 16, HALF_GRID_HEIGHT = 16;

Tile cellAt(Point pixel);                                       // the fraction is dropped, so -5 lies in cell 0
std::vector<Point> GridPath2Pix(const std::vector<Tile>& path); // the middle of each cell

} // namespace GeoTool

namespace Diagonal {

// The cells that the straight line between two cells crosses, from its left end. A pure diagonal also takes the cells
// that flank each of its steps.
std::vector<Tile> each(Tile a, Tile b);

} // namespace Diagonal
