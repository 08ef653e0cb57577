/*
 * Decides from the explored cells and the edge lines how far a cell is uncovered.
 */
#include "battle/map/fogRules.h"

bool hasEdgeLine(const MapData& map, Tile tile, Side side, bool isNewMap) {
    return (!isNewMap && map.nodeValue(tile) != map.nodeValue(neighbour(tile, side))) || map.isBlock(tile, side);
}

Fog fogAt(const MapData& map, Tile tile, bool isNewMap, const std::function<bool(Tile)>& isExplored) {
    if (isExplored(tile))
        return Fog::clear;
    for (const Side side : allSides) {
        const Tile next = neighbour(tile, side);
        // The edge is tested from the explored neighbour: for the cell on the right, its left
        // side.
        if (map.contains(next) && isExplored(next) && !hasEdgeLine(map, next, opposite(side), isNewMap))
            return Fog::half;
    }
    return Fog::hidden;
}
