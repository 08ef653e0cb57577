// The audio device, open for as long as this object lives; `Audio` owns it. On a machine without a device the
// sounds run their time in silence, so that callers notice no difference.
#pragma once

#include "engine/sound/AudioOutput.h"
#include "engine/sound/Limiter.h"

#include <map>

struct Mix_Chunk;

class MixerOutput : public AudioOutput {
public:
    MixerOutput();
    ~MixerOutput() override;

    static void useAmbientMode();

    std::unique_ptr<Voice> start(const Sound& sound, const Playback& playback) override;

private:
    std::unique_ptr<Voice> startStream(const Sound& sound, const Playback& playback);
    std::unique_ptr<Voice> startSamples(const Sound& sound, const Playback& playback);
    std::shared_ptr<Mix_Chunk> decoded(const Sound& sound);
    int freeChannel();

    bool open;
    Limiter limiter;

    // A voice holds a token for what it plays on, also after its end, so that nobody else is given it meanwhile.
    std::weak_ptr<void> streamToken;
    std::vector<std::weak_ptr<void>> channelTokens;

    std::map<std::weak_ptr<const Bytes>, std::shared_ptr<Mix_Chunk>, std::owner_less<>> decodedSounds;
};
