#include "battle/map/fogRules.h"

#include <gtest/gtest.h>

namespace {

// Road, road, road above wall, road, mask; the edge to the right of the middle of the top row is closed.
const MapData map{.mapWidth = 120,
                  .mapHeight = 80,
                  .smallMapBlockWidth = 40,
                  .smallMapBlockHeight = 40,
                  .smallMapNodeList = "000102",
                  .blockInfo = {"[]", "[]", "[{3,1}]", "[{2,1}]"}};

} // namespace

TEST(FogRules, AFlatMapOutlinesItsGroundAndBothDrawClosedEdges) {
    struct {
        Tile tile;
        Side side;
        bool flat, slanted;
    } cases[] = {
        {{0, 0}, Side::top, true, false},    // road at the border
        {{0, 1}, Side::left, false, false},  // wall at the border
        {{0, 0}, Side::right, false, false}, // road beside road
        {{0, 0}, Side::buttom, true, false}, // road above a wall
        {{1, 1}, Side::right, true, false},  // road beside a mask
        {{1, 0}, Side::right, true, true},   // closed
    };
    for (const auto& c : cases) {
        EXPECT_EQ(hasEdgeLine(map, c.tile, c.side, false), c.flat) << c.tile.x << ' ' << c.tile.y;
        EXPECT_EQ(hasEdgeLine(map, c.tile, c.side, true), c.slanted) << c.tile.x << ' ' << c.tile.y;
    }
}

TEST(FogRules, AnExploredCellHalfShowsTheNeighboursThatNoLineCutsOff) {
    const auto fog = [](Tile tile) { return fogAt(map, tile, true, [](Tile asked) { return asked == Tile{1, 0}; }); };
    EXPECT_EQ(fog({1, 0}), Fog::clear);
    EXPECT_EQ(fog({0, 0}), Fog::half);
    EXPECT_EQ(fog({1, 1}), Fog::half);
    EXPECT_EQ(fog({2, 0}), Fog::hidden);
    EXPECT_EQ(fog({2, 1}), Fog::hidden);
}
