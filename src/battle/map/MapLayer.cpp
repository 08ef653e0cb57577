/*
 * Shows one map's tiles under a grid of fog cells. `load` resets the layer and starts the view's
 * pictures; the view's load event leads to `onTilesPlaced`, which makes the cells, sets their fog
 * and then calls the waiting handler. Later changes pass through `refreshCell`, which reads the
 * exploration from the stage model.
 */
#include "battle/map/MapLayer.h"

#include "battle/run/MSSceneManger.h"
#include "engine/base/findIn.h"

void MapLayer::load(const MapData& wanted, bool isNewMap, const Handler<>& loaded) {
    clear();
    map = &wanted;
    slanted = isNewMap;
    whenLoaded = loaded;

    Ref<MinorMap>& kept = views[isNewMap];
    if (!kept) {
        kept = isNewMap ? Ref<MinorMap>(make<Pseudo3DMap>()) : make<FlatMap>();
        // Views are reused, so the listener is added just once; adding it at each load would build
        // the cells several times.
        kept->addEventListener(MinorMap::LOAD_COMPLETE, {this, &MapLayer::onTilesPlaced});
    }
    view = kept;
    addChild(view);
    flatten();
    // Must come last: the load event may fire inside this call, and its handler needs the map, the
    // view and the cells' parent ready.
    view->loadMapImage(map->imageList);
}

void MapLayer::clear() {
    if (view)
        view->clear();
    removeChildren();
    cells.clear();
    map = nullptr;
    whenLoaded = {};
}

void MapLayer::onTilesPlaced() {
    for (int row = 0; row < map->smallMapRow(); ++row)
        for (int column = 0; column < map->smallMapCol(); ++column) {
            const auto cell = make<MSGrid>(Tile{column, row});
            cell->placeOn(*view, *map, slanted);
            if (cell->numChildren() > 0)
                addChild(cell);
            // Cells with nothing to draw are indexed too, so `refreshFog` still reaches them.
            cells.emplace(cell->tile, cell);
        }
    refreshFog();
    // The member is emptied before the call, so a handler that loads another map keeps the new
    // handler it sets.
    std::exchange(whenLoaded, {})();
}

Point MapLayer::unitPlace(Tile tile) const {
    if (!view)
        return {};
    const IMapTransfrom& measures = view->mapTransform();
    const Point corner = measures.tile2Pixel(tile);
    return {corner.x + measures.centerPoint.x, corner.y + measures.centerPoint.y};
}

void MapLayer::refreshFog() {
    for (const auto& [tile, cell] : cells)
        refreshCell(*cell);
}

void MapLayer::refreshFogAround(Tile tile) {
    // The neighbours' half sight depends on this cell. Those beyond the grid are not found and are
    // skipped.
    for (const Tile each : {tile, neighbour(tile, Side::top), neighbour(tile, Side::buttom),
                            neighbour(tile, Side::left), neighbour(tile, Side::right)})
        if (const Ref<MSGrid>* cell = findIn(cells, each))
            refreshCell(**cell);
}

void MapLayer::refreshCell(MSGrid& cell) {
    const auto isExplored = [](Tile tile) { return MSSceneManger::getInstance().getExplorateStatus({tile.x, tile.y}); };
    cell.setFog(fogAt(*map, cell.tile, slanted, isExplored));
}
