// Where the exploration cells lie in a map view: on a plain grid, or slanted into diamonds.
#pragma once

#include "battle/map/Tile.h"
#include "engine/base/geometry.h"

#include <optional>

namespace pugi {
class xml_node;
}

class IMapTransfrom {
public:
    virtual ~IMapTransfrom() = default;

    virtual Point tile2Pixel(Tile tile) const = 0; // the corner of the cell's picture
    virtual std::optional<Tile> pixel2Tile(Point pixel) const = 0;

    // From that corner: to where a unit stands, to the middle of the ground, and to each side's line picture.
    Point centerPoint, groundPoint;
    std::array<Point, 4> blockOffsets;
};

class FlatTransform : public IMapTransfrom {
public:
    static constexpr double CELL_SIZE = 40;

    FlatTransform();

    Point tile2Pixel(Tile tile) const override { return {CELL_SIZE * tile.x, CELL_SIZE * tile.y}; }
    std::optional<Tile> pixel2Tile(Point pixel) const override;
};

class Pseudo3DTransform : public IMapTransfrom {
public:
    Pseudo3DTransform();

    // Takes the steps and offsets from a developer's "newMap.cfg". What the file lacks becomes 0.
    void readSettings(const pugi::xml_node& root);

    Point tile2Pixel(Tile tile) const override;
    std::optional<Tile> pixel2Tile(Point) const override { return std::nullopt; }

    Point columnStep{35.95, -18.25}, rowStep{35.45, 18.25};
    Point totalOffset; // taken off every position
};
