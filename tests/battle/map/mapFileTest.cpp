/*
 * Parses map files and the drawings they are made from, and checks grids, closed edges, picture
 * order and reachable cells. parsed wraps a few elements into a map and reads them as the game
 * does; drawn first sends a drawing through the packer, so writer and reader are tested against
 * each other. Tiles count from 0 here, while the edge lists in the files count from 1.
 */
#include "battle/map/MapData.h"
#include "practice/sampleMaps.h"
#include "tools/packer/mapDrawing.h"

#include <gmock/gmock.h>

#include <set>

using testing::ElementsAre;

namespace {

MapData parsed(const std::string& children, bool isNew = true) {
    const std::string text = "<map>" + children + "</map>";
    return MapData::parse(xml::parse(asBytes(text)).document_element(), isNew);
}

MapData drawn(const std::string& drawing) {
    const std::string text = "<map column='3' row='2'>\n" + drawing + "\n</map>";
    return MapData::parse(mapFileFrom(xml::parse(asBytes(text)).document_element(), 1).document_element(), true);
}

std::string background(int cell) {
    const std::string size = std::to_string(cell);
    return "<background width='600' height='600' smallMapBlockW='" + size + "' smallMapBlockH='" + size + "'/>";
}

// Goes on from each found cell over the sides that leadsOn allows. insert() reports only new
// cells, so each is queued once and the search ends even when ways form a circle.
std::set<Tile> reachedFrom(const MapData& map, Tile start) {
    std::set<Tile> reached{start};
    for (std::vector<Tile> waiting{start}; !waiting.empty();) {
        const Tile tile = waiting.back();
        waiting.pop_back();
        for (const Side side : allSides)
            if (map.leadsOn(tile, side) && reached.insert(neighbour(tile, side)).second)
                waiting.push_back(neighbour(tile, side));
    }
    return reached;
}

} // namespace

TEST(MapFile, RoundsItsGridsUpAndTakesNoCellSizeAsNoGrid) {
    // 600 / 40 = 15 fits exactly, and 600 / 45 = 13.3 becomes 14. A size of 0 must give 0 cells
    // and not be divided by. The finer grid has 19 rows whatever the small cell is.
    for (const auto& [cell, cells] : {std::pair{40, 15}, {45, 14}, {0, 0}}) {
        const MapData map = parsed(background(cell));
        EXPECT_EQ(map.smallMapCol(), cells);
        EXPECT_EQ(map.smallMapRow(), cells);
        EXPECT_EQ(map.mapNodeList.size(), 19u);
    }
    EXPECT_THROW(parsed("<background width='-1' height='-1'/>"), XmlError);
}

TEST(MapFile, ReadsWhatIsMissingOrNoDigitAsRoad) {
    const MapData map = parsed(background(40) + "<mapdata value='1x27'/><smallmapdata value='12'/>");
    // The x reads as 0, and so does what follows the end of the text.
    EXPECT_THAT(std::vector(map.mapNodeList[0].begin(), map.mapNodeList[0].begin() + 5), ElementsAre(1, 0, 2, 7, 0));
    EXPECT_EQ(map.nodeValue({1, 0}), BLOCK_MASK);
    EXPECT_EQ(map.nodeValue({14, 14}), BLOCK_ROAD);
    // With 15 columns, 14 is the last one. A cell beyond the grid is no road, whereas one that is
    // only missing from the text is.
    EXPECT_EQ(map.nodeValue({15, 0}), BLOCK_NOROAD);
    EXPECT_EQ(map.blockInfo[0], "[]");
}

TEST(MapFile, ClosesExactlyTheListedEdges) {
    const MapData map = parsed("<blockdata top='[{13,8},{11,1}]' right='[{1,1}]'/>");
    // {13,8} in the file is tile {12, 7}. The other checks would catch swapped coordinates, a
    // wrong side, or a list used for its neighbour.
    EXPECT_TRUE(map.isBlock({12, 7}, Side::top));
    EXPECT_TRUE(map.isBlock({0, 0}, Side::right));
    EXPECT_FALSE(map.isBlock({12, 7}, Side::buttom));
    EXPECT_FALSE(map.isBlock({7, 12}, Side::top));
    EXPECT_FALSE(map.isBlock({0, 0}, Side::top));
}

TEST(MapFile, SortsPicturesByLayerAndGivesTheFlatStyleItsOwn) {
    const std::string images = R"(<imagedata>
        <item fileName="newFace/newFace.png" layerIndex="10"/>
        <item fileName="oldFace/newFace.png" layerIndex="9"/>
        <item fileName="newFace/a.png" layerIndex="2"/></imagedata>)";
    const auto paths = [&](bool isNew) {
        std::vector<std::string> all;
        for (const MapRes& picture : parsed(images, isNew).imageList)
            all.push_back(picture.filePath);
        return all;
    };
    // The layers 10, 9 and 2 sort as numbers; as text, 10 would come first. In the flat style only
    // the leading folder changes, so the file name newFace.png stays.
    EXPECT_THAT(paths(true), ElementsAre("newFace/a.png", "oldFace/newFace.png", "newFace/newFace.png"));
    EXPECT_THAT(paths(false), ElementsAre("oldFace/a.png", "oldFace/newFace.png", "oldFace/newFace.png"));
}

TEST(MapDrawing, ListsAClosedEdgeOnBothSidesAndRefusesMisplacedSigns) {
    const MapData map = drawn("S|o\n-\n~ .");
    // The drawing's first cell lands on tile {2, 1}. The bar right of S is thus {3,2} among the
    // right edges and {4,2} among the left ones; the dash below S is {3,2} at the bottom and {3,3}
    // at the top of the mask.
    EXPECT_THAT(map.blockInfo, ElementsAre("[{3,3}]", "[{3,2}]", "[{4,2}]", "[{3,2}]"));
    EXPECT_EQ(map.nodeValue({2, 2}), BLOCK_MASK);
    // S, o and ~ bring a picture each, the dot none.
    EXPECT_EQ(map.imageList.size(), 3u);

    EXPECT_THROW(drawn("oo"), std::runtime_error);
    EXPECT_THROW(drawn("o o o o o o o o o o o o o o"), std::runtime_error);
}

TEST(SampleMaps, LetThePartyReachEveryCell) {
    for (const int id : {1, 2, 3, 4, 5, 6, 7, 10000, 10001}) {
        const MapData map = sampleMap(id);
        const int first = int(map.smallMapNodeList.find('0'));
        // The index of the first road digit becomes a tile: with 15 columns, 17 would be {2, 1}.
        // As many cells must be reached as there are pictures.
        EXPECT_EQ(reachedFrom(map, {first % map.smallMapCol(), first / map.smallMapCol()}).size(), map.imageList.size())
            << "map " << id;
    }
}
