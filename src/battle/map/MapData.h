// A scene map as its file describes it. The map manager keeps it for the whole run.
#pragma once

#include <vector>

struct MapData {
    int smallMapCol() const { return cellsAcross(mapWidth, smallMapBlockWidth); }
    int smallMapRow() const { return cellsAcross(mapHeight, smallMapBlockHeight); }

    int mapWidth = 0, mapHeight = 0;
    int smallMapBlockWidth = 0, smallMapBlockHeight = 0; // of an exploration cell
    std::vector<int> smallMapNodeList;                   // row by row: 0 floor, 1 wall, 2 mask

private:
    static int cellsAcross(int length, int cell) { return length > 0 && cell > 0 ? (length - 1) / cell + 1 : 0; }
};
