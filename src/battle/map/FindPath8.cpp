/*
 * Runs an A* search over a grid copied into a flat list of nodes, and thins out the route it
 * finds. `find` checks both ends, `search` closes the cheapest listed cell and hands its
 * neighbours to `weigh`, and the parents noted there are followed back from the goal. Nodes keep
 * their values between searches; raising `mark` makes them count as unlisted and unclosed again.
 * `optimizePath` works on the route that the last `find` stored.
 */
#include "battle/map/FindPath8.h"

#include "battle/map/GeoTool.h"
#include "battle/map/MapData.h"

#include <algorithm>

namespace {

constexpr int straightCost = 10, diagonalCost = 14;
constexpr int squeezeCost = 10'000; // for a diagonal step between two walls

// The order decides between routes of equal cost.
constexpr Tile steps[] = {{1, -1}, {0, 1}, {-1, -1}, {-1, 0}, {-1, 1}, {0, -1}, {1, 1}, {1, 0}};

} // namespace

FindPath8::FindPath8(const std::vector<std::vector<int>>& map)
    : width(map.empty() ? 0 : int(map.front().size())), height(int(map.size())) {
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            nodes.push_back({.cell = {x, y}, .value = map[y].at(x)});
}

FindPath8::NodeVo* FindPath8::nodeAt(Tile cell) {
    return cell.x >= 0 && cell.x < width && cell.y >= 0 && cell.y < height ? &nodes[cell.y * width + cell.x] : nullptr;
}

// Unlike `nodeAt` it checks no bounds, so the cell must lie inside the grid.
bool FindPath8::isWall(Tile cell) const {
    return nodes[cell.y * width + cell.x].value == BLOCK_NOROAD;
}

const FindPath8::Route& FindPath8::find(Tile start, Tile end) {
    NodeVo *first = nodeAt(start), *last = nodeAt(end);
    if (!first || !last || isWall(start) || isWall(end))
        return route = std::nullopt;

    route.emplace();
    if (first != last && search(*first, *last)) {
        for (const NodeVo* node = last; node != first; node = node->parent)
            route->push_back(node->cell);
        route->push_back(start);
        std::ranges::reverse(*route);
    }
    return route;
}

bool FindPath8::search(NodeVo& start, NodeVo& end) {
    ++mark;
    start.g = 0;
    openList = {&start};
    while (!openList.empty()) {
        NodeVo& current = *openList.back();
        openList.pop_back();
        current.block = mark;
        for (const Tile step : steps) {
            NodeVo* next = nodeAt({current.cell.x + step.x, current.cell.y + step.y});
            // The goal is taken as soon as a closed cell touches it; this last step isn't weighed.
            if (next == &end) {
                end.parent = &current;
                return true;
            }
            if (next && next->block != mark && (next->value == BLOCK_ROAD || next->value == BLOCK_MASK))
                weigh(*next, current, end.cell);
        }
    }
    return false;
}

void FindPath8::weigh(NodeVo& node, const NodeVo& from, Tile goal) {
    const Tile cell = node.cell;
    const bool diagonal = cell.x != from.cell.x && cell.y != from.cell.y;
    // For a step from (2,3) to (3,4) these are (2,4) and (3,3), both inside the grid because the
    // step's ends are.
    const bool squeezed = diagonal && isWall({from.cell.x, cell.y}) && isWall({cell.x, from.cell.y});
    const int cost = from.g + (diagonal ? diagonalCost : straightCost) + (squeezed ? squeezeCost : 0);

    if (node.open == mark) {
        if (node.g < cost)
            return;
        // The list is sorted by `f`, so the node must be taken out while `f` still holds the value
        // it was listed under.
        const auto equals = std::ranges::equal_range(openList, node.f, std::greater{}, &NodeVo::f);
        openList.erase(std::ranges::find(equals, &node));
    }
    node.open = mark;
    node.parent = &from;
    node.g = cost;
    node.f = cost + straightCost * (std::abs(cell.x - goal.x) + std::abs(cell.y - goal.y));
    openList.insert(std::ranges::upper_bound(openList, node.f, std::greater{}, &NodeVo::f), &node);
}

FindPath8::Route FindPath8::optimizePath() const {
    if (!route || route->empty())
        return route;

    const std::vector<Tile>& points = *route;
    std::vector<Tile> kept{points.front()};
    int skipped = 0;
    for (std::size_t i = 1; i < points.size(); ++i) {
        // The second point is kept, then every other one while the way is clear: points 0 to 6
        // become 0, 1, 3, 5, 6. A wall between 1 and 3 keeps 2, and the count starts again from
        // there.
        const bool clear = ++skipped == 1 && std::ranges::none_of(Diagonal::each(kept.back(), points[i]),
                                                                  [this](Tile cell) { return isWall(cell); });
        if (!clear && i > 1) {
            kept.push_back(points[i - 1]);
            skipped = 0;
        }
    }
    kept.push_back(points.back());
    return kept;
}
