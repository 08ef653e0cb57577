/*
 * Reads a scene map from its XML and answers questions about its exploration cells. `parse` copies
 * sizes, pictures and closed edges, and unpacks the movement grid from a string of digits. The two
 * grids cover the same area in cells of different size; exploration cells stay a string, and
 * `nodeValue` reads a digit at each question. `leadsOn` joins that answer with the closed edges
 * from `isBlock`.
 */
#include "battle/map/MapData.h"

#include "battle/map/GeoTool.h"
#include "engine/base/numbers.h"
#include "engine/data/xml.h"

#include <algorithm>

namespace {

constexpr std::uint32_t mostCellsASide = 1024;
constexpr std::array sideNames{"top", "buttom", "left", "right"};

// Rounds up, so a rest at the border gets a cell of its own: 100 pixels in cells of 32 make 4. A
// cell size of 0 gives no cells instead of a division by 0.
std::uint32_t cellsOver(std::uint32_t length, std::uint32_t cell) {
    return cell == 0 ? 0 : length / cell + (length % cell != 0);
}

// A missing or unreadable digit counts as 0, which is `BLOCK_ROAD`.
int digitAt(std::string_view text, std::size_t index) {
    return index < text.size() && text[index] >= '0' && text[index] <= '9' ? text[index] - '0' : 0;
}

double number(const pugi::xml_node& node, const char* name) {
    return parseNumber(node.attribute(name).value());
}

std::vector<std::vector<int>> movementGrid(std::string_view digits, std::size_t columns, std::size_t rows) {
    std::vector grid(rows, std::vector<int>(columns));
    for (std::size_t row = 0; row < rows; ++row)
        for (std::size_t column = 0; column < columns; ++column)
            grid[row][column] = digitAt(digits, row * columns + column);
    return grid;
}

std::string inFlatStyle(std::string path) {
    constexpr std::string_view slanted = "newFace", flat = "oldFace";
    const auto at = path.find(slanted);
    // A path that already names the flat folder stays as it is.
    if (at != std::string::npos && path.find(flat) == std::string::npos)
        path.replace(at, slanted.size(), flat);
    return path;
}

std::vector<MapRes> pictures(const pugi::xml_node& imagedata, bool isNew) {
    std::vector<MapRes> all;
    for (const pugi::xml_node item : imagedata.children("item")) {
        const std::string path = item.attribute("fileName").value();
        all.push_back({.filePath = isNew ? path : inFlatStyle(path),
                       .type = toInt32(number(item, "resType")),
                       .layerIndex = toInt32(number(item, "layerIndex")),
                       .x = number(item, "x"),
                       .y = number(item, "y")});
    }
    // Stable, so pictures of the same layer keep their order in the file.
    std::ranges::stable_sort(all, {}, &MapRes::layerIndex);
    return all;
}

} // namespace

MapData MapData::parse(const pugi::xml_node& root, bool isNew) {
    const pugi::xml_node background = root.child("background"), info = root.child("mapInfo");
    MapData map{.mapId = toInt32(number(info, "mapID")),
                .mapWidth = toUint32(number(background, "width")),
                .mapHeight = toUint32(number(background, "height")),
                .faceBlockWidth = toUint32(number(background, "blockW")),
                .faceBlockHeight = toUint32(number(background, "blockH")),
                .smallMapBlockWidth = toUint32(number(background, "smallMapBlockW")),
                .smallMapBlockHeight = toUint32(number(background, "smallMapBlockH")),
                .tileWidth = toUint32(number(info, "cellWidth")),
                .tileHeight = toUint32(number(info, "cellHeight")),
                .smallMapNodeList = root.child("smallmapdata").attribute("value").value(),
                .imageList = pictures(root.child("imagedata"), isNew)};

    const auto columns = cellsOver(map.mapWidth, GeoTool::MAP_GRID_WIDTH);
    const auto rows = cellsOver(map.mapHeight, GeoTool::MAP_GRID_HEIGHT);
    // Checked before the grid is allocated. In cells of 32 pixels, a width of 32768 makes 1024
    // columns and passes, 32769 makes 1025 and throws. The limit also keeps cell indexes within
    // `int`.
    if (std::max({columns, rows, cellsOver(map.mapWidth, map.smallMapBlockWidth),
                  cellsOver(map.mapHeight, map.smallMapBlockHeight)}) > mostCellsASide)
        throw XmlError("the map " + std::to_string(map.mapId) + " is too large");
    map.mapNodeList = movementGrid(root.child("mapdata").attribute("value").value(), columns, rows);

    for (std::size_t side = 0; side < sideNames.size(); ++side)
        map.blockInfo[side] = root.child("blockdata").attribute(sideNames[side]).as_string("[]");
    return map;
}

int MapData::smallMapCol() const {
    return int(cellsOver(mapWidth, smallMapBlockWidth));
}

int MapData::smallMapRow() const {
    return int(cellsOver(mapHeight, smallMapBlockHeight));
}

bool MapData::contains(Tile tile) const {
    return tile.x >= 0 && tile.x < smallMapCol() && tile.y >= 0 && tile.y < smallMapRow();
}

int MapData::nodeValue(Tile tile) const {
    return contains(tile) ? digitAt(smallMapNodeList, std::size_t(tile.y * smallMapCol() + tile.x)) : BLOCK_NOROAD;
}

bool MapData::isBlock(Tile tile, Side side) const {
    // The list counts from 1, so tile (12,7) is looked up as "{13,8}". The braces keep "{1,2}"
    // from matching inside "{11,2}", and adding in `long long` keeps the largest `int` from
    // overflowing.
    const std::string entry = '{' + std::to_string(tile.x + 1LL) + ',' + std::to_string(tile.y + 1LL) + '}';
    return blockInfo[std::size_t(side)].find(entry) != std::string::npos;
}

bool MapData::leadsOn(Tile tile, Side side) const {
    // Only the edge on this tile's own side is looked up, not the neighbour's opposite one.
    return nodeValue(neighbour(tile, side)) != BLOCK_NOROAD && !isBlock(tile, side);
}
