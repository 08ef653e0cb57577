// Ways across a scene map, from cell to neighbouring cell and never through a closed edge. None lists its start.
#pragma once

#include "battle/map/MapData.h"
#include "practice/rules/Dice.h"

#include <optional>

namespace fight {

using Route = std::vector<Tile>;

// Over every floor cell. The goal, where there is one, is entered last; it must be a dead end.
Route tourOf(const MapData& map, Tile start, std::optional<Tile> goal, Dice& dice);

// The shortest way to the goal, or else to the farthest cell.
Route marchOf(const MapData& map, Tile start, std::optional<Tile> goal);

} // namespace fight
