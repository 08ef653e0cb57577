/*
 * Drives SoundMgr through requests, setting changes and elapsed time, and checks which tracks were
 * started and which still sound. The fixture stands in for both ends: it answers the setting
 * queries itself, and a recording audio device notes playbacks instead of making sound. Files load
 * with a delay, so a request needs some passing time before its track starts, and the tests place
 * switches and stops inside that delay. The last test uses the plain engine fixture and plays the
 * files of the music table themselves.
 */
#include "core/sound/SoundMgr.h"
#include "core/assets/GAssetsMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/PlaySoundEffect.h"
#include "core/sound/SettingSource.h"
#include "core/sound/SoundXMLDataProxy.h"
#include "engine/sound/SoundChannel.h"
#include "support/EngineTest.h"
#include "support/RecordingAudio.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int LOGIN = 1, HOME = 2, BATTLE = 3;

// The fixture is its own SettingSource, so the tests decide what the manager reads as on or off.
class SoundMgrTest : public EngineTest, public SettingSource {
protected:
    SoundMgrTest() {
        provide(this);
        // The content is a dummy, since the recording device does not decode it; the files only
        // have to exist for loading to succeed.
        for (const char* name : {"Valkyrie", "Battle", "Mouse_Click", "Win", "Wind"})
            putInStorage(std::string("Assets/music/") + name + ".mp3", "only recorded");
    }

    int getSettingValue(std::string_view key) override { return off.contains(std::string(key)) ? -1 : 1; }

    // The set is changed before the notification goes out, so a listener that asks getSettingValue
    // in response gets the new state.
    void set(const std::string& key, int value) {
        value > 0 ? void(off.erase(key)) : void(off.insert(key));
        GameDispatcher::sendNotify(MGEvents::EVENT_SYSTEM_SET_CHANGE, SettingChange{key, value});
    }
    // The 20 ms let the file arrive; calling playBgMusic alone leaves the request pending.
    void playGroup(int group) {
        sound.playBgMusic(group);
        pass(20);
    }
    // Track 7 has no file and track 99 no row, so groups 5, 6 and 7 each fail in a different way:
    // missing file, empty group, unknown track.
    void useOwnTables() {
        putInStorage("Assets/Config/LoadJIT/musicinfo.xml", R"(<root>
            <item id="1" musicName="Valkyrie" loopGap="1000"/><item id="2" musicName="Battle"/>
            <item id="7" musicName="Absent"/><item id="21" musicName="Wind"/></root>)");
        putInStorage("Assets/Config/LoadJIT/music_random.xml", R"(<root>
            <item id="1" randomGroup="[1]"/><item id="3" randomGroup="[2]"/><item id="4" randomGroup="[1,2]"/>
            <item id="5" randomGroup="[7]"/><item id="6" randomGroup="[]"/><item id="7" randomGroup="[99]"/></root>)");
    }

    std::set<std::string> off;
    // Members are initialised in this order, so the recording device is in place before the
    // manager is fetched.
    const std::shared_ptr<RecordingAudio> audio = RecordingAudio::install();
    SoundMgr& sound = SoundMgr::getInstance();
};

// LOGIN and HOME share Valkyrie, so it goes on without a restart, and the unknown group 99 changes
// nothing. BATTLE replaces it, after which HOME has to start it anew.
TEST_F(SoundMgrTest, TheSameTrackGoesOnAndAnotherReplacesIt) {
    for (const int group : {LOGIN, HOME, 99, BATTLE, HOME})
        playGroup(group);
    EXPECT_THAT(audio->started(), ElementsAre("Valkyrie", "Battle", "Valkyrie"));
    EXPECT_THAT(audio->sounding(), ElementsAre("Valkyrie"));
    EXPECT_TRUE(audio->last().playback.streamed);
}

TEST_F(SoundMgrTest, OnlyTheLatestRequestStarts) {
    playGroup(LOGIN);
    // No time passes before the next request, so Battle never starts. It has already displaced
    // Valkyrie, though, which therefore starts a second time.
    sound.playBgMusic(BATTLE);
    playGroup(HOME);
    EXPECT_THAT(audio->started(), ElementsAre("Valkyrie", "Valkyrie"));
}

TEST_F(SoundMgrTest, ATrackRestartsAtItsVolumeUnlessSwitchedOffMeanwhile) {
    playGroup(HOME);
    sound.tempBgMusicVolume(0.5);
    EXPECT_EQ(audio->last().playback.volume, 0.5);
    audio->finish("Valkyrie");
    pass(100);
    EXPECT_THAT(audio->sounding(), ElementsAre("Valkyrie"));
    playGroup(BATTLE);
    EXPECT_EQ(audio->last().playback.volume, 0.5);

    // One millisecond later the restart is still pending, and switching music off cancels it:
    // Battle stays listed once even after 300 ms.
    audio->finish("Battle");
    pass(1);
    set("v", -1);
    pass(300);
    EXPECT_THAT(audio->started(), ElementsAre("Valkyrie", "Valkyrie", "Battle"));
}

TEST_F(SoundMgrTest, SwitchingMusicOnPlaysTheTrackNotedMeanwhile) {
    playGroup(HOME);
    set("v", -1);
    playGroup(BATTLE);
    EXPECT_THAT(audio->sounding(), IsEmpty());
    set("v", 1);
    pass(20);
    EXPECT_THAT(audio->started(), ElementsAre("Valkyrie", "Battle"));
}

// The first file arrives while music is off, and the next two, a track and an effect, after stop.
// The request made while stopped is kept, so start plays Battle at once from the loaded file, but
// the effect is lost.
TEST_F(SoundMgrTest, AFileThatArrivesTooLateStartsNothing) {
    sound.playBgMusic(HOME);
    set("v", -1);
    pass(20);
    sound.playBgMusic(BATTLE);
    set("v", 1);
    sound.playEffect(30);
    sound.stop();
    pass(20);
    playGroup(BATTLE);
    EXPECT_THAT(audio->started(), IsEmpty());

    sound.start();
    EXPECT_THAT(audio->sounding(), ElementsAre("Battle"));
    sound.stop();
    EXPECT_THAT(audio->sounding(), IsEmpty());
}

TEST_F(SoundMgrTest, EffectsPlayOncePerRequestWhileTheyAreOn) {
    const auto send = [](Payload request) { GameDispatcher::sendNotify(EffectMessage::PlaySoundEffect, request); };
    send(SoundRequest{30});
    PlaySoundEffect::onRegist();
    // An id takes precedence over a name, so the first request plays Mouse_Click and not Win.
    // Unknown ids, unknown names and empty requests are passed over.
    for (const SoundRequest& request : {SoundRequest{30, "Win"}, {30}, {0, "Win"}, {999}, {0, "Unknown"}, {}})
        send(request);
    send({});
    set("ve", -1);
    send(SoundRequest{30});
    pass(20);
    EXPECT_THAT(audio->started(), ElementsAre("Mouse_Click", "Mouse_Click", "Win"));

    set("ve", 1);
    // The file is loaded by now, so the fourth playback starts without any time passing.
    send(SoundRequest{30});
    EXPECT_EQ(audio->started().size(), 4u);
}

TEST_F(SoundMgrTest, WhatCannotBePlayedLeavesTheTrackLoopingWithItsGap) {
    useOwnTables();
    for (const int group : {LOGIN, 5, 6, 7})
        playGroup(group);
    audio->finish("Valkyrie");
    pass(900);
    EXPECT_THAT(audio->sounding(), IsEmpty());
    // 900 and 101 ms add up to 1001, just past the loopGap of 1000.
    pass(101);
    EXPECT_THAT(audio->sounding(), ElementsAre("Valkyrie"));
}

TEST_F(SoundMgrTest, AGroupDrawsFromAllItsTracks) {
    useOwnTables();
    // The draw is random, so 60 rounds make it practically impossible to miss one of the two
    // tracks.
    for (int i = 0; i < 60; ++i)
        playGroup(4);
    EXPECT_THAT(audio->started(), testing::IsSupersetOf({"Valkyrie", "Battle"}));
}

TEST_F(SoundMgrTest, ATouchedAreaBringsItsAmbientTrack) {
    useOwnTables();
    playGroup(BATTLE);
    // Heights 0 and 479 fall into one area, so Wind starts once and goes on.
    for (const double y : {0, 479, 480}) { // the last area's track has no row
        sound.checkBgEffect(0, y);
        pass(20);
    }
    EXPECT_THAT(audio->started(), ElementsAre("Battle", "Wind"));

    // Stopping and starting brings back the background track but not the ambient one, which needs
    // another touch.
    sound.stop();
    sound.start();
    EXPECT_THAT(audio->sounding(), ElementsAre("Battle"));
    sound.checkBgEffect(0, 0);
    EXPECT_THAT(audio->sounding(), ElementsAre("Battle", "Wind"));
    sound.checkBgEffect(640, 0);
    EXPECT_THAT(audio->sounding(), ElementsAre("Battle"));
}

using SampleSoundTest = EngineTest;

TEST_F(SampleSoundTest, TheMixerPlaysEveryFileOfTheTable) {
    int rows = 0;
    for (int id = 0; id < 100; ++id) {
        const MusicInfo* row = SoundXMLDataProxy::getInstance().getMusicInfoById(id);
        if (!row)
            continue;
        ++rows;
        SoundMgr::getInstance().loadMusic({row->musicName}, {});
        pass(20);
        const auto channel = GAssetsMgr::getInstance().playSound(row->musicName, {.streamed = row->musicType == 1});
        ASSERT_TRUE(channel && channel->playing()) << row->musicName;
        channel->stop();
    }
    // Without this check an empty table would pass, as ids without a row are skipped.
    EXPECT_GT(rows, 0);
}

} // namespace
