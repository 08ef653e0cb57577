#include "practice/fight/routes.h"

#include <algorithm>
#include <map>
#include <set>

namespace fight {

namespace {

// The shortest way to each cell that can be reached, the nearest first. Equal ones follow the order of the sides.
std::vector<Route> waysFrom(const MapData& map, Tile start, const std::array<Side, 4>& sides) {
    std::vector<Route> ways{{}};
    std::set<Tile> reached{start};
    for (std::size_t i = 0; i < ways.size(); ++i)
        for (const Side side : sides) {
            const Tile end = ways[i].empty() ? start : ways[i].back();
            if (map.leadsOn(end, side) && reached.insert(neighbour(end, side)).second) {
                Route longer = ways[i];
                longer.push_back(neighbour(end, side));
                ways.push_back(std::move(longer));
            }
        }
    ways.erase(ways.begin());
    return ways;
}

} // namespace

Route tourOf(const MapData& map, Tile start, std::optional<Tile> goal, Dice& dice) {
    std::map<Tile, std::size_t> depth;
    for (const Route& way : waysFrom(map, start, allSides))
        if (map.nodeValue(way.back()) == BLOCK_ROAD && way.back() != goal)
            depth[way.back()] = way.size();

    // To the nearest cell that is left; of equal ones that nearest to the start, so that few are left behind.
    Route tour;
    Tile here = start;
    while (!depth.empty()) {
        std::array sides = allSides;
        dice.shuffle(sides);
        std::vector<Route> ways = waysFrom(map, here, sides);
        std::erase_if(ways, [&](const Route& way) { return !depth.contains(way.back()); });
        if (ways.empty())
            break;
        for (const Tile tile : std::ranges::min(
                 ways, {}, [&](const Route& way) { return std::pair(way.size(), depth.at(way.back())); })) {
            tour.push_back(here = tile);
            depth.erase(tile);
        }
    }
    if (goal)
        std::ranges::copy(marchOf(map, here, goal), std::back_inserter(tour));
    return tour;
}

Route marchOf(const MapData& map, Tile start, std::optional<Tile> goal) {
    std::vector<Route> ways = waysFrom(map, start, allSides);
    std::erase_if(ways, [&](const Route& way) { return goal && way.back() != goal; });
    if (ways.empty())
        throw std::invalid_argument("no way leads across map " + std::to_string(map.mapId));
    return ways.back();
}

} // namespace fight
