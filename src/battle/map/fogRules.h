// How much of a map the player sees, and which cell edges get a line.
#pragma once

#include "battle/map/MapData.h"

#include <functional>

enum class Fog { hidden, half, clear };

// A slanted map draws only its closed edges; a flat one also outlines each kind of ground.
bool hasEdgeLine(const MapData& map, Tile tile, Side side, bool isNewMap);

// An explored cell is clear, and lets its neighbours be half seen unless it has a line towards them.
Fog fogAt(const MapData& map, Tile tile, bool isNewMap, const std::function<bool(Tile)>& isExplored);
