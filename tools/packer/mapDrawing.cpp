/*
 * Turns a text drawing of a square map into XML with two grids of digits, a picture for each cell
 * that is no wall, and lists of closed edges. The drawing is checked as it is read; after that,
 * whatever it doesn't cover reads as a space, which makes a wall without closed edges. The output
 * functions can therefore walk the whole map without minding the drawing's size.
 */
#include "mapDrawing.h"

#include <algorithm>
#include <sstream>
#include <vector>

namespace {

constexpr int cellsASide = 15, cellSize = 40, movementCellSize = 32;
// 600 a side. The movement cells don't divide it evenly, so their grid has 19 a side, the last
// reaching past the edge.
constexpr int mapSize = cellsASide * cellSize;
constexpr int tileVariants = 3;
constexpr char road = '0', wall = '1', mask = '2';

// Cells stand at the even places of the even lines, and the edges between them. Columns and rows count from 1.
class Drawing {
public:
    // A drawing may cover just a part of the map: column and row tell which cell its first sign
    // stands for.
    explicit Drawing(const pugi::xml_node& source)
        : firstColumn(source.attribute("column").as_int(1)), firstRow(source.attribute("row").as_int(1)) {
        // Empty lines are dropped only at the start. Further down they keep their place, since a
        // line's number decides its row.
        std::istringstream text(source.text().get());
        for (std::string line; std::getline(text, line);)
            if (!lines.empty() || !line.empty())
                lines.push_back(line);
        check();
    }

    char cell(int column, int row) const {
        const char sign = signAt(column, row, 0, 0);
        return sign == '~' ? mask : sign == '.' || sign == ' ' ? wall : road;
    }

    // What stands half a cell to the right of a cell's own sign, or below it, or the like.
    char signAt(int column, int row, int right, int down) const {
        const auto line = std::size_t(2 * (row - firstRow) + down);
        const auto place = std::size_t(2 * (column - firstColumn) + right);
        return line < lines.size() && place < lines[line].size() ? lines[line][place] : ' ';
    }

private:
    void check() const {
        // Indexed by odd line, then odd place: cells, the edges beside them, the edges below them,
        // and the corners, which stay blank.
        constexpr std::string_view allowed[2][2] = {{"oSB~. ", "| "}, {"- ", " "}};
        for (std::size_t line = 0; line < lines.size(); ++line)
            for (std::size_t place = 0; place < lines[line].size(); ++place) {
                const char sign = lines[line][place];
                const int column = firstColumn + int(place / 2), row = firstRow + int(line / 2);
                // An edge counts to the cell on its left or above it. Spaces may run past the map,
                // other signs may not.
                const bool inside = std::min(column, row) >= 1 && std::max(column, row) <= cellsASide;
                if (allowed[line % 2][place % 2].find(sign) == std::string_view::npos || (sign != ' ' && !inside))
                    throw std::runtime_error(std::string("'") + sign + "' can't stand at column " +
                                             std::to_string(column) + ", row " + std::to_string(row));
            }
    }

    int firstColumn, firstRow;
    std::vector<std::string> lines;
};

// The cells of a square grid of any fineness, by what lies under the middle of each.
std::string digits(const Drawing& drawing, int size) {
    // Row by row from the top left. With size 32, the last cell begins at 576 and its middle, 592,
    // falls in column 592 / 40 + 1 = 15, so the lookup stays on the map.
    std::string all;
    for (int y = 0; y < mapSize; y += size)
        for (int x = 0; x < mapSize; x += size)
            all += drawing.cell((x + size / 2) / cellSize + 1, (y + size / 2) / cellSize + 1);
    return all;
}

// Gives text such as [{3,1},{4,1}], column before row, or [] when nothing is closed.
std::string closedCells(const Drawing& drawing, int right, int down) {
    std::string list;
    for (int row = 1; row <= cellsASide; ++row)
        for (int column = 1; column <= cellsASide; ++column)
            if (drawing.signAt(column, row, right, down) != ' ')
                list += (list.empty() ? "{" : ",{") + std::to_string(column) + ',' + std::to_string(row) + '}';
    return '[' + list + ']';
}

void addTiles(pugi::xml_node images, const Drawing& drawing, const std::string& ground) {
    // Counts only the tiles written, so the layers have no gaps where walls are skipped.
    int layer = 0;
    for (int row = 1; row <= cellsASide; ++row)
        for (int column = 1; column <= cellsASide; ++column) {
            if (drawing.cell(column, row) == wall)
                continue;
            // Worked out from the place and not drawn by lot, so the same drawing always gives the
            // same file. Column 2, row 3 gives 4 + 6 + 6 = 16, remainder 1, variant 2.
            const int variant = (column * column + 2 * row + column * row) % tileVariants + 1;
            pugi::xml_node item = images.append_child("item");
            item.append_attribute("fileName") = ("newFace/" + ground + std::to_string(variant) + ".png").c_str();
            item.append_attribute("layerIndex") = layer++;
            item.append_attribute("x") = (column - 1) * cellSize;
            item.append_attribute("y") = (row - 1) * cellSize;
            item.append_attribute("resType") = 3;
        }
}

} // namespace

pugi::xml_document mapFileFrom(const pugi::xml_node& source, int mapId) {
    // Made before anything is written, since a bad drawing throws here.
    const Drawing drawing(source);
    pugi::xml_document file;
    pugi::xml_node map = file.append_child("map");

    pugi::xml_node background = map.append_child("background"), info = map.append_child("mapInfo");
    for (const char* name : {"width", "height"})
        background.append_attribute(name) = mapSize;
    for (const char* name : {"blockW", "blockH", "smallMapBlockW", "smallMapBlockH"})
        background.append_attribute(name) = cellSize;
    info.append_attribute("mapID") = mapId;
    for (const char* name : {"cellWidth", "cellHeight"})
        info.append_attribute(name) = cellSize;

    map.append_child("mapdata").append_attribute("value") = digits(drawing, movementCellSize).c_str();
    map.append_child("smallmapdata").append_attribute("value") = digits(drawing, cellSize).c_str();
    addTiles(map.append_child("imagedata"), drawing, source.attribute("ground").value());

    // An edge between two cells is listed for both: a bar between columns 3 and 4 is on the right
    // of 3 and on the left of 4.
    pugi::xml_node edges = map.append_child("blockdata");
    edges.append_attribute("top") = closedCells(drawing, 0, -1).c_str();
    edges.append_attribute("buttom") = closedCells(drawing, 0, 1).c_str();
    edges.append_attribute("left") = closedCells(drawing, -1, 0).c_str();
    edges.append_attribute("right") = closedCells(drawing, 1, 0).c_str();
    return file;
}
