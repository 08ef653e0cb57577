// The game's sound: one looping music track from a music group, an ambient track, and one-shot effects. It obeys the
// two device switches and lives for the whole run. Files are loaded when first needed; what the tables lack is ignored.
#pragma once

#include "core/sound/LoopingTrack.h"
#include "engine/base/Event.h"

#include <vector>

struct MusicInfo;

class SoundMgr : public Owner {
public:
    static constexpr std::string_view MUSIC_PATH_PRE = "Assets/music/";
    static constexpr std::string_view MP3 = ".mp3";

    static SoundMgr& getInstance();

    // A track drawn from the group. The one that is playing already goes on without a restart.
    void playRandomBg(int randomId);
    void playBgMusic(int randomId) { playRandomBg(randomId); }
    void tempBgMusicVolume(double volume); // from 0 to 1; it stays, also across tracks

    void playEffect(int id);
    void playEffect(std::string_view musicName);

    void checkBgEffect(double x, double y); // the ambient track for a touched point of the scene map

    // To the background and back; the music then starts from its beginning.
    void stop();
    void start();

    void loadMusic(const std::vector<std::string>& musicNames, const Handler<double>& progress);
    void setSoundMixer();

private:
    // A track together with the row that it plays or is about to play.
    struct Slot {
        LoopingTrack track;
        const MusicInfo* wanted = nullptr;
        std::unique_ptr<Owner> request; // owns the handler that waits for the file

        void playWanted();
        void silence();
    };

    SoundMgr();

    void loadAndPlay(Slot& slot);
    void requestEffect(const MusicInfo* effect);
    void playLoadedEffects();
    void readSwitches();
    void onSettingChanged(Event& event);
    void onSceneSwitched(Event& event);

    Slot music{LoopingTrack(true)}, ambient{LoopingTrack(false)};
    std::vector<const MusicInfo*> pendingEffects;
    bool musicOn = true, effectsOn = true, inForeground = true;
};
