// A scene map as its file describes it: the exploration cells with their closed edges, the pictures, and the finer
// grid that the path finder walks.
#pragma once

#include "battle/map/Tile.h"

#include <cstdint>
#include <string>
#include <vector>

namespace pugi {
class xml_node;
}

// What a cell of either grid holds. A mask cell can be walked, but does not count as explored ground.
constexpr int BLOCK_ROAD = 0, BLOCK_NOROAD = 1, BLOCK_MASK = 2;

struct MapRes {
    static constexpr int FACE = 1, ELEMENT = 2;

    std::string filePath{}; // below "Assets/scene/res/"
    int type = 0;
    int layerIndex = 0;
    double x = 0, y = 0; // in the flat layout
};

struct MapData {
    // From the file's root. What is absent reads as 0 or as empty; a map too large to hold throws. The flat style
    // takes its pictures from "oldFace" in place of "newFace".
    static MapData parse(const pugi::xml_node& root, bool isNew);

    int smallMapCol() const;
    int smallMapRow() const;
    bool contains(Tile tile) const;
    int nodeValue(Tile tile) const; // a wall outside the grid, road past the end of a short list
    bool isBlock(Tile tile, Side side) const;
    bool leadsOn(Tile tile, Side side) const; // the neighbour is no wall, and no closed edge lies between

    int mapId = 0;
    std::uint32_t mapWidth = 0, mapHeight = 0;
    std::uint32_t faceBlockWidth = 0, faceBlockHeight = 0;
    std::uint32_t smallMapBlockWidth = 0, smallMapBlockHeight = 0; // of an exploration cell
    std::uint32_t tileWidth = 0, tileHeight = 0;
    std::vector<std::vector<int>> mapNodeList{}; // the movement grid, by row and column
    std::string smallMapNodeList{};              // a digit for each exploration cell, row by row
    std::vector<MapRes> imageList{};             // by layer index
    std::array<std::string, 4> blockInfo{};      // for each side its closed cells, from 1: "[{13,8},{2,5}]"
};
