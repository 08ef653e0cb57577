// Finds routes over a movement grid by A*, stepping to any of the eight neighbours. It holds one search at a time.
#pragma once

#include "battle/map/Tile.h"

#include <optional>
#include <vector>

class FindPath8 {
public:
    // None when an end lies outside the grid or on a wall; empty when there is no way, or no need to move.
    using Route = std::optional<std::vector<Tile>>;

    explicit FindPath8(const std::vector<std::vector<int>>& map); // by row and column

    const Route& find(Tile start, Tile end); // with both ends
    const Route& path() const { return route; }
    Route optimizePath() const; // the last route without every other point, where no wall is in the way

private:
    struct NodeVo {
        Tile cell{};
        int value = 0;
        int block = 0, open = 0; // the marks of the searches that closed it and that listed it; nothing is ever cleared
        int g = 0, f = 0;
        const NodeVo* parent = nullptr;
    };

    NodeVo* nodeAt(Tile cell);
    bool isWall(Tile cell) const;
    bool search(NodeVo& start, NodeVo& end);
    void weigh(NodeVo& node, const NodeVo& from, Tile goal);

    int width, height;
    std::vector<NodeVo> nodes;
    std::vector<NodeVo*> openList; // the cheapest last; of equals, the one listed last
    int mark = 10;
    Route route;
};
