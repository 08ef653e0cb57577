/*
 * Reads three XML tables into maps once and answers every lookup from them. A random draw takes a
 * number from a music group and resolves it through the same file map as a direct request, while a
 * touch is tested against the areas of its scene. Returned pointers and references lead into the
 * maps themselves, so their entries must not be replaced or erased.
 */
#include "core/sound/SoundXMLDataProxy.h"

#include "core/fields/record.h"
#include "core/tables/XMLParser.h"
#include "engine/base/chance.h"
#include "engine/base/findIn.h"
#include "engine/base/singleton.h"

BOOST_DESCRIBE_STRUCT(MusicInfo, (), (id, musicName, musicType, loopNum, loopGap, otherInfo))
BOOST_DESCRIBE_STRUCT(MusicRandom, (), (id, type, randomGroup))
BOOST_DESCRIBE_STRUCT(SceneMapInfo, (), (sceneId, touchX, touchY, width, height, musicId))

Rect SceneMapInfo::touchRect() const {
    return {double(touchX), double(touchY), double(width), double(height)};
}

SoundXMLDataProxy::SoundXMLDataProxy()
    : files(XMLParser::parseItemToDic(&MusicInfo::id, "musicinfo.xml")),
      groups(XMLParser::parseItemToDic(&MusicRandom::id, "music_random.xml", {"randomGroup"})),
      areasByScene(XMLParser::parseItem2DicArr(&SceneMapInfo::sceneId, "scenemucicmap.xml")) {}

SoundXMLDataProxy& SoundXMLDataProxy::getInstance() {
    static auto& instance = forever(new SoundXMLDataProxy);
    return instance;
}

const MusicInfo* SoundXMLDataProxy::getMusicInfoById(int id) const {
    return findIn(files, id);
}

const MusicInfo* SoundXMLDataProxy::getMusicInfoByName(std::string_view name) const {
    // Walks the rows by ascending id, so the lowest id wins when two rows share a name.
    for (const auto& [id, file] : files)
        if (file.musicName == name)
            return &file;
    return nullptr;
}

const MusicInfo* SoundXMLDataProxy::getRandomMusic(int randomId) const {
    const MusicRandom* group = findIn(groups, randomId);
    // An empty group leaves nothing to draw from. A drawn number that the file table lacks also
    // ends as null.
    if (!group || group->randomGroup.empty())
        return nullptr;
    return getMusicInfoById(group->randomGroup[chance::below(group->randomGroup.size())]);
}

const std::vector<SceneMapInfo>& SoundXMLDataProxy::getMapMusicArr(int sceneId) {
    // Indexing adds an empty list for an unknown scene, which is why this method is not const.
    return areasByScene[sceneId];
}

int SoundXMLDataProxy::getTouchMusicId(int sceneId, double x, double y) {
    // Where areas overlap, the first in file order wins.
    for (const SceneMapInfo& area : getMapMusicArr(sceneId))
        if (area.touchRect().contains({x, y}))
            return area.musicId;
    return -1;
}
