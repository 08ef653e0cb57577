/*
 * Computes cell corners and the offsets from them for both layouts: the flat one by a fixed
 * square, the slanted one by adding up a step for each column and each row.
 */
#include "battle/map/IMapTransfrom.h"

#include "engine/base/numbers.h"
#include "engine/data/xml.h"

#include <cmath>

FlatTransform::FlatTransform() {
    groundPoint = {CELL_SIZE / 2, CELL_SIZE / 2};
    blockOffsets = {{{0, 0}, {0, CELL_SIZE}, {0, 0}, {CELL_SIZE, 0}}};
}

std::optional<Tile> FlatTransform::pixel2Tile(Point pixel) const {
    // Rounds down, so that -5 falls in cell -1 and not in cell 0.
    return Tile{toInt32(std::floor(pixel.x / CELL_SIZE)), toInt32(std::floor(pixel.y / CELL_SIZE))};
}

Pseudo3DTransform::Pseudo3DTransform() {
    centerPoint = {38.5, 26};
    groundPoint = {38.5, 21};
    blockOffsets = {{{2.35, -14.9}, {38.1, 4.2}, {4, 3.75}, {38.15, -14.65}}};
}

void Pseudo3DTransform::readSettings(const pugi::xml_node& root) {
    const auto point = [&](const char* x, const char* y) {
        return Point{parseNumber(root.child_value(x)), parseNumber(root.child_value(y))};
    };
    columnStep = point("xOffset1", "yOffset1");
    rowStep = point("xOffset2", "yOffset2");
    centerPoint = point("centerX", "centerY");
    // In the order of `Side`, by which `MSGrid` picks them.
    blockOffsets = {point("topBlockX", "topBlockY"), point("buttomBlockX", "buttomBlockY"),
                    point("leftBlockX", "leftBlockY"), point("rightBlockX", "rightBlockY")};
}

Point Pseudo3DTransform::tile2Pixel(Tile tile) const {
    // With the default steps and no total offset, tile (1,1) lies at (71.4, 0): the two steps
    // cancel out in height.
    return {columnStep.x * tile.x + rowStep.x * tile.y - totalOffset.x,
            columnStep.y * tile.x + rowStep.y * tile.y - totalOffset.y};
}
