// The scene maps by copy id. Each is read at the first entry into its copy and kept as long as the program runs.
#pragma once

#include "battle/map/FindPath8.h"
#include "battle/map/MapData.h"
#include "engine/base/geometry.h"
#include "ui/mvc/MGManager.h"

#include <map>

class MapManager : public Model<MapManager> {
public:
    static bool getIsNewMap(); // the slanted style, else the flat one

    // Throws for a copy without a row and for a file that is missing or no XML, and stores nothing then.
    void loadMapData(int copyId);
    void parseMapXML(const pugi::xml_node& root, int copyId);
    const MapData* getMapData(int copyId, bool isNew) const;

    // A thinned route from pixel to pixel. None also for a slanted map, which has no path finder.
    std::optional<std::vector<Point>> GetPathPix(Point StartPos, Point EndPos, int SceneId = -1);

private:
    std::map<std::pair<int, bool>, MapData> maps; // by copy and style
    std::map<int, FindPath8> finders;
};
