#include "engine/sound/Audio.h"

#include "engine/files/files.h"
#include "support/LoopTest.h"
#include "support/RecordingAudio.h"

#include <chrono>
#include <cstdlib>

using namespace std::chrono_literals;

namespace {

// Frames of 26 ms that hold nothing but their header: 44.1 kHz, 128 kbit/s, one speaker.
Sound silence(Millis length) {
    const Bytes header{0xFF, 0xFB, 0x90, 0xC0};
    // The length follows from the header: 144 * 128000 / 44100, rounded down. With another length
    // the decoder would not find the next header where it looks for it.
    constexpr std::size_t FRAME_BYTES = 417;
    Bytes mp3;
    // Rounds up to whole frames: 100 ms gives frames at 0, 26, 52 and 78, thus 4.
    for (Millis time = 0; time < length; time += 26) {
        mp3.insert(mp3.end(), header.begin(), header.end());
        mp3.resize(mp3.size() + FRAME_BYTES - header.size());
    }
    return {"silence", std::make_shared<Bytes>(std::move(mp3))};
}

class AudioTest : public LoopTest {
protected:
    // Audio is a single instance that outlives the test, so its sounds are ended here.
    ~AudioTest() override { audio.close(); }

    Ref<SoundChannel> play(char mark, const Sound& sound, const Playback& playback = {}) {
        auto channel = audio.play(sound, playback);
        // Added after the sound has started, which works because a completion comes in a later
        // turn, even for a start past the end.
        channel->completed.add({this, [this, mark] { completed += mark; }});
        return channel;
    }
    bool completes(std::size_t count) {
        return turnUntil([&] { return completed.size() >= count; });
    }

    Audio& audio = Audio::getInstance();
    std::string completed;
};

TEST_F(AudioTest, PlaysForAsLongAsOffsetAndLoopsSay) {
    const Sound minute = silence(60'000), blip = silence(100);
    const struct {
        const Sound& sound;
        Playback playback;
        // Lower bounds well under the true length, so that timing cannot fail them: four times 104
        // ms is far more than 250. The minute really has 2308 frames, about 60290 ms, so a start
        // at 60100 leaves some 190.
        std::chrono::milliseconds atLeast;
    } cases[] = {
        {blip, {.loops = 0}, 40ms},
        {blip, {.loops = 4}, 250ms},
        {blip, {.loops = 4, .streamed = true}, 250ms},
        {blip, {.start = 5000}, 0ms}, // past its end
        {minute, {.start = 60'100}, 40ms},
        {minute, {.start = 60'100, .streamed = true}, 40ms},
    };
    for (const auto& c : cases) {
        completed.clear();
        play('x', c.sound, c.playback);
        const auto began = std::chrono::steady_clock::now();
        ASSERT_TRUE(completes(1)) << &c - cases;
        EXPECT_GE(std::chrono::steady_clock::now() - began, c.atLeast) << &c - cases;
    }
}

TEST_F(AudioTest, ManySoundsPlayAtOnceAndAStoppedOneNeverCompletes) {
    const Sound blip = silence(100);
    const auto stream = play('s', blip, {.streamed = true});
    const auto sample = play('s', blip);
    for (int i = 0; i < 40; ++i)
        play('x', blip, {.streamed = true});
    stream->stop();
    sample->stop();
    ASSERT_TRUE(completes(40));
    EXPECT_EQ(completed, std::string(40, 'x'));
}

TEST_F(AudioTest, AStopInTheTurnOfItsEndStillSilencesTheCompletion) {
    const auto recording = RecordingAudio::install();
    const auto first = play('1', {"blip"}), second = play('2', {"blip"});
    // finish() ends both at once, as they share a name. The first completion then stops the second
    // sound, whose own must no longer be reported.
    first->completed.add({second.get(), &SoundChannel::stop});
    recording->finish("blip");
    pass(2);
    EXPECT_EQ(completed, "1");
}

TEST_F(AudioTest, RunsInSilenceWithoutADevice) {
    setenv("SDL_AUDIODRIVER", "none", 1);
    EXPECT_TRUE(play('x', silence(100))->playing());
    EXPECT_TRUE(completes(1));
}

TEST_F(AudioTest, DecodesASoundAsideOnceForAllWhoWait) {
    int announced = 0;
    audio.prepared.add({this, [&] { ++announced; }});
    // Rubbish has to become prepared as well, or whoever waits for it would wait forever. Two
    // requests during the decoding lead to one announcement.
    for (const Sound& sound : {silence(100), Sound{"rubbish", std::make_shared<Bytes>(500, 'x')}}) {
        announced = 0;
        EXPECT_FALSE(audio.prepare(sound));
        EXPECT_FALSE(audio.prepare(sound));
        ASSERT_TRUE(turnUntil([&] { return audio.prepare(sound); }));
        EXPECT_EQ(announced, 1);
    }
}

TEST_F(AudioTest, TheDeviceStaysOpenForASoundThatIsBeingDecoded) {
    // Nothing plays here, yet the device has to stay open, because decoding needs it.
    audio.closesWhenSilent = true;
    const Sound sound = silence(60'000);
    EXPECT_FALSE(audio.prepare(sound));
    int announced = 0;
    audio.prepared.add({this, [&] { ++announced; }});
    ASSERT_TRUE(turnUntil([&] { return announced > 0; }));
    EXPECT_TRUE(audio.prepare(sound));
}

TEST_F(AudioTest, TheDeviceClosesAfterTheLastSoundOnceThePlayerWantsNone) {
    // Linux lists each thread of the process there, so an open device shows by its additional
    // threads.
    const auto threads = [] { return files::list("/proc/self/task").size(); };
    const std::size_t before = threads();
    for (const bool opensAgain : {false, true}) {
        play('x', silence(100));
        EXPECT_GT(threads(), before) << opensAgain;
        audio.closesWhenSilent = true;
        // Drops the letter of the round before, which would end the wait at once.
        completed.clear();
        ASSERT_TRUE(completes(1));
        // The device closes in the turn after the last completion.
        loop.turn();
        EXPECT_EQ(threads(), before) << opensAgain;
    }
}

TEST_F(AudioTest, RubbishPlaysNothingAndClosingStopsTheRest) {
    for (const SharedBytes& rubbish : {SharedBytes(), SharedBytes(new Bytes), SharedBytes(new Bytes(500, 'x'))})
        for (const bool streamed : {false, true})
            EXPECT_FALSE(play('r', {"rubbish", rubbish}, {.streamed = streamed})->playing());

    const auto music = play('m', silence(60'000), {.streamed = true});
    EXPECT_TRUE(music->playing());
    audio.close();
    EXPECT_FALSE(music->playing());
    play('x', silence(50));
    ASSERT_TRUE(completes(1));
    // Neither the rubbish nor the music that close() cut off has reported an end, and a new play()
    // has opened the device again.
    EXPECT_EQ(completed, "x");
}

} // namespace
