/*
 * Decides which music, ambient sound and effects play, and fetches their files on demand. Music
 * and ambient sound each have a slot that remembers the wanted row, its pending load and its
 * track; effects wait in a list until they are loaded and prepared. Stage changes, setting changes
 * and the move to and from the background all act on these. The wanted music is remembered even
 * while it may not play, so that it can start later.
 */
#include "core/sound/SoundMgr.h"

#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SettingSource.h"
#include "core/sound/SoundXMLDataProxy.h"
#include "core/tables/StageSource.h"
#include "engine/base/singleton.h"
#include "engine/sound/Audio.h"

namespace {

constexpr std::string_view MUSIC_SWITCH = "v";
constexpr std::string_view EFFECT_SWITCH = "ve";

std::string pathOf(std::string_view musicName) {
    return std::string(SoundMgr::MUSIC_PATH_PRE).append(musicName).append(SoundMgr::MP3);
}

} // namespace

SoundMgr::SoundMgr() {
    if (ConfigManager::OSType == OS_IOS)
        setSoundMixer();
    GameDispatcher::addNotify(MGEvents::EVENT_SCENE_SWITCHED, {this, &SoundMgr::onSceneSwitched});
    GameDispatcher::addNotify(MGEvents::EVENT_SYSTEM_SET_CHANGE, {this, &SoundMgr::onSettingChanged});
    Audio::getInstance().prepared.add({this, &SoundMgr::playLoadedEffects});
    readSwitches();
}

SoundMgr& SoundMgr::getInstance() {
    static auto& instance = forever(new SoundMgr);
    return instance;
}

void SoundMgr::playRandomBg(int randomId) {
    const MusicInfo* drawn = SoundXMLDataProxy::getInstance().getRandomMusic(randomId);
    // Drawing the row that already plays, or waits in its gap, does not start it over.
    if (!drawn || (drawn == music.wanted && music.track.active()))
        return;
    music.wanted = drawn;
    loadAndPlay(music);
}

void SoundMgr::tempBgMusicVolume(double volume) {
    music.track.setVolume(volume);
}

void SoundMgr::playEffect(int id) {
    // With effects off a request is dropped, not kept for later.
    if (effectsOn)
        requestEffect(SoundXMLDataProxy::getInstance().getMusicInfoById(id));
}

void SoundMgr::playEffect(std::string_view musicName) {
    if (effectsOn)
        requestEffect(SoundXMLDataProxy::getInstance().getMusicInfoByName(musicName));
}

void SoundMgr::checkBgEffect(double x, double y) {
    SoundXMLDataProxy& tables = SoundXMLDataProxy::getInstance();
    // Without music the lookup uses id 0. A negative answer means that no ambient sound belongs to
    // this spot.
    const int id = tables.getTouchMusicId(music.wanted ? music.wanted->id : 0, x, y);
    if (id < 0) {
        // Silence comes first: it ends the pending load, whose handler would otherwise read the
        // row that the next line clears.
        ambient.silence();
        ambient.wanted = nullptr;
        return;
    }
    const MusicInfo* touched = tables.getMusicInfoById(id);
    if (!musicOn || !touched || (touched == ambient.wanted && ambient.track.active()))
        return;
    ambient.wanted = touched;
    loadAndPlay(ambient);
}

void SoundMgr::stop() {
    music.silence();
    ambient.silence();
    // Until `start`, this keeps `loadAndPlay` from starting either slot.
    inForeground = false;
    pendingEffects.clear();
}

void SoundMgr::start() {
    inForeground = true;
    // Only the music is resumed here. Ambient sound returns with the next `checkBgEffect` on such
    // a spot, as its track is no longer active.
    loadAndPlay(music);
}

void SoundMgr::loadMusic(const std::vector<std::string>& musicNames, const Handler<double>& progress) {
    std::vector<std::string> paths;
    for (const std::string& name : musicNames)
        paths.push_back(pathOf(name));
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    assets.enqueue(paths)->setProgress(progress);
    assets.loadQueue();
}

void SoundMgr::setSoundMixer() {
    Audio::getInstance().useAmbientMode();
}

void SoundMgr::Slot::playWanted() {
    // Needs a wanted row. If the sound is not loaded, the track is left as it is.
    if (const Sound* sound = GAssetsMgr::getInstance().getSound(pathOf(wanted->musicName)))
        track.play(*sound, wanted->loopGap);
}

// Ending the request keeps a file that arrives later from starting the track.
void SoundMgr::Slot::silence() {
    request.reset();
    track.silence();
}

void SoundMgr::loadAndPlay(Slot& slot) {
    if (!slot.wanted || !musicOn || !inForeground)
        return;
    // A new request replaces the old one, so an earlier load that finishes late cannot start a
    // track. What plays now goes on until the new file is there.
    slot.request = std::make_unique<Owner>();
    loadMusic({slot.wanted->musicName}, {slot.request.get(), [&slot] { slot.playWanted(); }});
}

void SoundMgr::requestEffect(const MusicInfo* effect) {
    if (!effect)
        return;
    // Queued before the load is asked for, so that the handler finds it in the list. Two requests
    // for one effect make two entries and play twice.
    pendingEffects.push_back(effect);
    loadMusic({effect->musicName}, {this, &SoundMgr::playLoadedEffects});
}

void SoundMgr::playLoadedEffects() {
    const GAssetsMgr& assets = GAssetsMgr::getInstance();
    // The list is taken out whole, so that effects which are not ready can go back into the empty
    // member during the loop.
    for (const MusicInfo* effect : std::exchange(pendingEffects, {})) {
        const std::string path = pathOf(effect->musicName);
        const Sound* sound = assets.getSound(path);
        // An effect passes two waits, for its file and for the audio system. The `prepared`
        // signal, connected in the constructor, brings it back here after the second.
        if (sound && Audio::getInstance().prepare(*sound))
            assets.playSound(path, {.loops = effect->loopNum});
        else
            pendingEffects.push_back(effect);
    }
}

void SoundMgr::readSwitches() {
    musicOn = SettingSource::value(MUSIC_SWITCH) > 0;
    effectsOn = SettingSource::value(EFFECT_SWITCH) > 0;
    Audio::getInstance().closesWhenSilent = !musicOn && !effectsOn;
}

void SoundMgr::onSettingChanged(Event& event) {
    // The switches are read first because `loadAndPlay` checks `musicOn`; with the old value,
    // turning the music on would start nothing.
    readSwitches();
    const auto* change = event.data.find<SettingChange>();
    if (!change || change->key != MUSIC_SWITCH)
        return;
    // A slot that wants nothing is passed over by `loadAndPlay`. Switching off keeps the wanted
    // rows, so switching on brings the same tracks back.
    for (Slot* slot : {&ambient, &music}) {
        if (change->value > 0)
            loadAndPlay(*slot);
        else
            slot->silence();
    }
}

void SoundMgr::onSceneSwitched(Event& event) {
    // A stage id that is not found leaves the current music playing.
    if (const auto stage = StageSource::find(event.data.toInt()))
        playBgMusic(stage->music);
}
