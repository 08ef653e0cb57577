// The pack's sounds through the real mixer, into an audio device that writes what it gets to a file.
#include "engine/files/Folders.h"
#include "engine/files/files.h"
#include "engine/sound/Audio.h"
#include "support/LoopTest.h"
#include "support/scratch.h"

#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <cstring>

namespace {

using Samples = std::vector<float>;

constexpr std::size_t second = 2 * 44'100; // samples

Samples samplesOf(ByteView bytes) {
    Samples samples(bytes.size() / sizeof(float));
    std::memcpy(samples.data(), bytes.data(), samples.size() * sizeof(float));
    return samples;
}

float peakOf(const Samples& samples) {
    const auto [low, high] = std::ranges::minmax(samples);
    return std::max(-low, high);
}

struct Measured {
    Sound sound;
    Samples start;     // its first second
    double energy = 0; // of that
};

class Mix : public LoopTest {
protected:
    Mix() {
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", heardFile.c_str(), 1);
        std::filesystem::create_directories(scratchFolder());
        audio.play({}); // opens the device, without which nothing is decoded
        for (const std::string& path : files::list(Folders::getInstance().install + "Assets/music"))
            measure(path);
        std::ranges::sort(effects, std::greater(), &Measured::energy);
        audio.close();
    }
    ~Mix() override { audio.close(); }

    void measure(const std::string& path) {
        const std::unique_ptr<Mix_Chunk, void (*)(Mix_Chunk*)> whole(Mix_LoadWAV(path.c_str()), Mix_FreeChunk);
        if (!whole)
            throw std::runtime_error(path + " is no sound");
        Measured measured{{path, std::make_shared<const Bytes>(files::read(path))},
                          samplesOf({whole->abuf, whole->alen})};
        const bool isTrack = measured.start.size() > 6 * second;
        measured.start.resize(second);
        for (const float sample : measured.start)
            measured.energy += sample * sample;
        if (path.ends_with("/Battle.mp3"))
            music = measured;
        else if (!isTrack)
            effects.push_back(measured);
    }

    // All begin in the same instant, as far as the device can tell.
    Samples hear(const std::vector<Measured>& voices) {
        audio.play({});
        for (const Measured& voice : voices)
            audio.play(voice.sound, {.volume = 0})->stop(); // decoding takes a while
        for (const Measured& voice : voices)
            audio.play(voice.sound, {.streamed = voice.sound.mp3 == music.sound.mp3});
        const std::size_t enough = std::filesystem::file_size(heardFile) + second * sizeof(float);
        EXPECT_TRUE(turnUntil([&] { return std::filesystem::file_size(heardFile) >= enough; }));
        audio.close();
        return samplesOf(files::read(heardFile));
    }

    Audio& audio = Audio::getInstance();
    const std::string heardFile = scratchFolder() / "heard.raw";
    Measured music;
    std::vector<Measured> effects; // the loudest first
};

TEST_F(Mix, TheLoudestEffectsOverTheMusicAreNotCutOffAndOneAloneKeepsItsVolume) {
    const Measured& loudest = effects.front();
    ASSERT_GT(5 * peakOf(loudest.start), 1.5) << "these sounds would not try the limiter";

    // A gathering starts the same sound once for each gain.
    for (std::vector<Measured> voices : {std::vector(effects.begin(), effects.begin() + 5), std::vector(5, loudest)}) {
        voices.push_back(music);
        const Samples heard = hear(voices);
        const float peak = peakOf(heard);
        EXPECT_LT(peak, 1);
        EXPECT_GT(peak, peakOf(loudest.start));
        for (std::size_t i = 4; i < heard.size(); ++i) // three in a row of one speaker: a flat top
            ASSERT_FALSE(std::abs(heard[i]) == peak && heard[i - 2] == heard[i] && heard[i - 4] == heard[i]) << i;
    }

    EXPECT_GT(peakOf(hear({loudest})), 0.9 * peakOf(loudest.start));
}

} // namespace
