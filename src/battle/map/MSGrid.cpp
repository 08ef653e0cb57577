/*
 * Dresses one cell with its pictures and shows it as the fog allows. `placeOn` moves it to the
 * cell's corner, fetches the view's tile picture and adds the mask ground and the edge lines. It
 * has to run before `setFog` for the tile picture to follow the fog.
 */
#include "battle/map/MSGrid.h"

#include "ui/widgets/BitmapEx.h"

namespace {

constexpr double halfSeen = 0.5;
constexpr double maskPictureSize = 40;

std::string_view lineName(Side side, bool isMask, bool isNewMap) {
    const bool across = side == Side::top || side == Side::buttom;
    if (isMask)
        return across ? "fight_icon_x03" : "fight_icon_x04";
    if (isNewMap)
        return across ? "fight_icon_x02" : "fight_icon_x01";
    return across ? "fight_icon_old_x02" : "fight_icon_old_x01";
}

} // namespace

void MSGrid::placeOn(const MinorMap& view, const MapData& map, bool isNewMap) {
    const IMapTransfrom& measures = view.mapTransform();
    const Point corner = measures.tile2Pixel(tile);
    setPosition(corner.x, corner.y);
    image = view.getImage(tile);

    const bool isMask = map.nodeValue(tile) == BLOCK_MASK;
    // Added before the lines, so that they are drawn over it. On the flat map its corner comes to
    // 20 - 20 = 0, that of the cell.
    if (isMask)
        addPicture("fight_icon_dtbg",
                   {measures.groundPoint.x - maskPictureSize / 2, measures.groundPoint.y - maskPictureSize / 2});
    for (const Side side : allSides)
        if (hasEdgeLine(map, tile, side, isNewMap))
            addPicture(lineName(side, isMask, isNewMap), measures.blockOffsets[std::size_t(side)]);
}

void MSGrid::addPicture(std::string_view pictureName, Point place) {
    const auto picture = add<BitmapEx>();
    picture->setAutoSize(true);
    picture->autoSearchTexture(pictureName, "minorFight");
    picture->setPosition(place.x, place.y);
}

void MSGrid::setFog(Fog fog) {
    // The tile's picture is not added to this sprite, so it must be changed separately.
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{this, image.get()})
        if (part) {
            part->setVisible(fog != Fog::hidden);
            part->setAlpha(fog == Fog::half ? halfSeen : 1);
        }
}
