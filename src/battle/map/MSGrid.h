// One exploration cell: its edge lines, its mask picture, and the map's tile beneath, which follows its fog.
#pragma once

#include "battle/map/MinorMap.h"
#include "battle/map/fogRules.h"

class MSGrid : public Sprite {
public:
    explicit MSGrid(Tile tile) : tile(tile) {}

    void placeOn(const MinorMap& view, const MapData& map, bool isNewMap); // once the view has its pictures
    void setFog(Fog fog);

    const Tile tile;

private:
    void addPicture(std::string_view pictureName, Point place);

    Ref<Image> image; // null where the map has no picture
};
