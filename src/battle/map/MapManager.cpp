/*
 * Reads a copy's map XML into map data and, for a flat map, builds a path finder over its nodes.
 * `loadMapData` finds the copy's row and passes the file's bytes to a parser that ends in
 * `parseMapXML`. `getMapData` and `GetPathPix` then work from what was stored.
 */
#include "battle/map/MapManager.h"

#include "battle/map/GeoTool.h"
#include "battle/run/MSSceneManger.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/files/storedFiles.h"
#include "core/log/SLOG.h"
#include "core/tables/EntryMgr.h"
#include "engine/base/findIn.h"
#include "engine/data/xml.h"

namespace {

constexpr int ID_MAP_TYPE = 79;
constexpr int slantedMaps = 3;

} // namespace

bool MapManager::getIsNewMap() {
    return EntryMgr::getInstance().getSysInt(ID_MAP_TYPE) == slantedMaps;
}

void MapManager::loadMapData(int copyId) {
    // Asked for the present style, so a copy known only in the other style is still read.
    if (getMapData(copyId, getIsNewMap()))
        return;
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(copyId);
    if (!copy)
        throw std::runtime_error("the copy " + std::to_string(copyId) + " has no row, and so no map");

    const std::string name = std::to_string(copy->xmlId) + ".xml";
    const std::string path = ConfigManager::MAP_DATA_NEW_DIR + name;
    // It refers to locals of this method, so it must not be called after the method returns.
    const auto parse = [&](const SharedBytes& bytes) {
        const pugi::xml_document file = xml::parse(*bytes, path);
        SLOG::RE();
        parseMapXML(file.document_element(), copyId);
        SLOG::PE(name);
    };
    storedFiles::use(path, FileLoader::getInstance().readFile(path), {this, parse});
}

void MapManager::parseMapXML(const pugi::xml_node& root, int copyId) {
    const bool isNew = getIsNewMap();
    // Copy 12 can have two entries, {12, false} and {12, true}. Parsing one again replaces its
    // value in place, so earlier pointers to it see the new data.
    const MapData& map = maps.insert_or_assign({copyId, isNew}, MapData::parse(root, isNew)).first->second;
    if (!isNew)
        finders.insert_or_assign(copyId, FindPath8(map.mapNodeList));
}

const MapData* MapManager::getMapData(int copyId, bool isNew) const {
    return findIn(maps, std::pair(copyId, isNew));
}

std::optional<std::vector<Point>> MapManager::GetPathPix(Point StartPos, Point EndPos, int SceneId) {
    FindPath8* finder = findIn(finders, SceneId);
    // `optimizePath` is dereferenced below without a check, so it is reached only after a
    // successful `find`.
    if (!finder || !finder->find(GeoTool::cellAt(StartPos), GeoTool::cellAt(EndPos)))
        return std::nullopt;
    return GeoTool::GridPath2Pix(*finder->optimizePath());
}
