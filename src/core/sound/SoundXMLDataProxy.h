// The three sound tables: the files by number, the music groups, and the ambient areas of the scene map.
// They are read by the first `getInstance`, and their rows stay where they are for the run.
#pragma once

#include "engine/base/geometry.h"

#include <map>
#include <string>
#include <vector>

struct MusicInfo {
    int id = 0;
    std::string musicName;
    int musicType = 0; // 1 music, 2 jingle, 4 effect
    int loopNum = 0;   // as an effect
    int loopGap = 0;   // milliseconds of silence before a track starts again
    std::string otherInfo;
};

struct MusicRandom {
    int id = 0;
    int type = 0;
    std::vector<int> randomGroup;
};

struct SceneMapInfo {
    int sceneId = 0;
    int touchX = 0, touchY = 0, width = 0, height = 0;
    int musicId = 0;

    Rect touchRect() const;
};

class SoundXMLDataProxy {
public:
    static SoundXMLDataProxy& getInstance();

    // Null for what the tables lack.
    const MusicInfo* getMusicInfoById(int id) const;
    const MusicInfo* getMusicInfoByName(std::string_view name) const;
    const MusicInfo* getRandomMusic(int randomId) const;

    const std::vector<SceneMapInfo>& getMapMusicArr(int sceneId); // in file order
    int getTouchMusicId(int sceneId, double x, double y);         // -1 outside all areas

private:
    SoundXMLDataProxy();

    std::map<int, MusicInfo> files;
    std::map<int, MusicRandom> groups;
    std::map<int, std::vector<SceneMapInfo>> areasByScene;
};
