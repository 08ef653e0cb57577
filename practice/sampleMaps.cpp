/*
 * Turns a drawing's XML into a map file with the packer's own code, then parses that as the map.
 */
#include "practice/sampleMaps.h"

#include "engine/files/files.h"
#include "practice/dataFiles.h"
#include "tools/packer/mapDrawing.h"

MapData sampleMap(int xmlId) {
    const std::string path = dataFiles::pathOf("../sample/maps/" + std::to_string(xmlId) + ".xml");
    const pugi::xml_document source = xml::parse(files::read(path), path);
    return MapData::parse(mapFileFrom(source.document_element(), xmlId).document_element(), true);
}
