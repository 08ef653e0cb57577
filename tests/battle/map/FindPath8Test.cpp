/*
 * Checks the path finder on small grids of digits, and the list of cells that a straight line
 * crosses. A grid is written as strings, one for each row, so {2, 0} is the third digit of the
 * first string. optimizePath() works on the route of the last find(), which therefore has to come
 * first.
 */
#include "battle/map/FindPath8.h"
#include "battle/map/GeoTool.h"

#include <gtest/gtest.h>

namespace {

using Tiles = std::vector<Tile>;

FindPath8 finderOver(const std::vector<std::string>& rows) {
    std::vector<std::vector<int>> grid;
    for (const std::string& row : rows) {
        grid.emplace_back();
        for (const char digit : row)
            grid.back().push_back(digit - '0');
    }
    return FindPath8(grid);
}

} // namespace

TEST(FindPath8, FindsTheRouteOrSaysWhyNot) {
    struct {
        const char* what;
        std::vector<std::string> grid;
        Tile start, end;
        // No value means that the start or the end is a wall or outside. An empty list means the
        // same cell or no way, and any other route holds both its ends.
        FindPath8::Route route;
    } cases[] = {
        {"the same cell", {"00"}, {0, 0}, {0, 0}, Tiles{}},
        {"a wall as start", {"10"}, {0, 0}, {1, 0}, std::nullopt},
        {"a wall as end", {"01"}, {0, 0}, {1, 0}, std::nullopt},
        {"an end outside", {"00"}, {0, 0}, {0, -1}, std::nullopt},
        {"walled in", {"010", "011"}, {0, 0}, {2, 0}, Tiles{}},
        {"over a mask", {"020"}, {0, 0}, {2, 0}, Tiles{{0, 0}, {1, 0}, {2, 0}}},
        {"not over other digits", {"070"}, {0, 0}, {2, 0}, Tiles{}},
        {"squeezing as the only way", {"010", "100", "000"}, {0, 0}, {2, 2}, Tiles{{0, 0}, {1, 1}, {2, 2}}},
        {"rather around than squeezing",
         {"00000", "00100", "11000", "11100"},
         {1, 1},
         {3, 3},
         Tiles{{1, 1}, {2, 0}, {3, 1}, {3, 2}, {3, 3}}},
    };
    for (const auto& c : cases) {
        FindPath8 finder = finderOver(c.grid);
        EXPECT_EQ(finder.find(c.start, c.end), c.route) << c.what;
        // A search must leave no marks in the finder that change the next one.
        EXPECT_EQ(finder.find(c.start, c.end), c.route) << c.what << ", a second time";
    }
}

TEST(FindPath8, ThinsOutEveryOtherPointUnlessAWallIsInTheWay) {
    FindPath8 open = finderOver({"000000", "000000"});
    open.find({0, 0}, {5, 0});
    // Of the route 0 1 2 3 4 5, the points 2 and 4 are dropped.
    EXPECT_EQ(open.optimizePath(), (Tiles{{0, 0}, {1, 0}, {3, 0}, {5, 0}}));
    open.find({0, 0}, {9, 9});
    EXPECT_EQ(open.optimizePath(), std::nullopt);

    FindPath8 bend = finderOver({"0010", "1101"});
    bend.find({0, 0}, {3, 0});
    // {2, 1} would be the point to drop, but the line from {1, 0} to {3, 0} crosses the wall at
    // {2, 0}.
    EXPECT_EQ(bend.optimizePath(), (Tiles{{0, 0}, {1, 0}, {2, 1}, {3, 0}}));
}

// A line through a corner also lists the two cells beside it, as {1, 0} and {0, 1} on the way to
// {2, 2}. The order need not follow the arguments: from {1, 0} to {0, 2} it begins at {0, 2}.
TEST(Diagonal, ListsTheCellsThatALineCrosses) {
    EXPECT_EQ(Diagonal::each({0, 0}, {2, 2}), (Tiles{{0, 0}, {1, 0}, {1, 1}, {0, 1}, {2, 1}, {2, 2}, {1, 2}}));
    EXPECT_EQ(Diagonal::each({0, 0}, {2, 1}), (Tiles{{0, 0}, {1, 0}, {1, 1}, {2, 1}}));
    EXPECT_EQ(Diagonal::each({1, 0}, {0, 2}), (Tiles{{0, 2}, {0, 1}, {1, 1}, {1, 0}}));
    EXPECT_EQ(Diagonal::each({3, 1}, {3, 3}), (Tiles{{3, 3}, {3, 2}, {3, 1}}));
}
