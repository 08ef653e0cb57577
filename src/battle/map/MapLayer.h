// A copy's map under its fog: the tiles, and over them the exploration cells. It is drawn as one cached run of
// vertices, and shows the exploration that the stage model holds.
#pragma once

#include "battle/map/MSGrid.h"

class MapLayer : public Sprite {
public:
    // `loaded` runs when the tiles are placed, perhaps inside the call. The map outlives the layer's use of it.
    void load(const MapData& map, bool isNewMap, const Handler<>& loaded);
    void clear(); // also gives up a map that is still loading

    bool isNewMap() const { return slanted; }
    bool hasCell(Tile tile) const { return map && map->contains(tile); }
    Point unitPlace(Tile tile) const; // also for a cell outside the grid

    void refreshFog();
    void refreshFogAround(Tile tile);

private:
    void onTilesPlaced();
    void refreshCell(MSGrid& cell);

    Ref<MinorMap> views[2], view; // flat and slanted, made at first need; and the one in use
    const MapData* map = nullptr;
    bool slanted = false;
    std::map<Tile, Ref<MSGrid>> cells;
    Handler<> whenLoaded;
};
