/*
 * Parses scene maps and asks where fixed tiles and the map's own last tile lead, on each side.
 */
#include "fuzzer.h"

#include "battle/map/MapData.h"
#include "engine/data/xml.h"

std::vector<Bytes> prepare() {
    return packFiles(".xml", "<mapInfo");
}

void readInput(ByteView input) {
    const MapData map = MapData::parse(xml::parse(input).document_element(), input.size() % 2);
    for (const Tile tile : {Tile{0, 0}, Tile{5, 5}, Tile{map.smallMapCol() - 1, map.smallMapRow() - 1}})
        for (const Side side : allSides)
            map.leadsOn(tile, side);
}
