// The audio device, open for as long as this object lives; `Audio` owns it. On a machine without a device the
// sounds run their time in silence, so that callers notice no difference.
#pragma once

#include "engine/sound/AudioOutput.h"
#include "engine/sound/Limiter.h"

#include <map>
#include <optional>

struct Mix_Chunk;

class MixerOutput : public AudioOutput {
public:
    MixerOutput();
    ~MixerOutput() override;

    static void useAmbientMode();

    bool prepare(const Sound& sound, const Handler<>& later) override;
    std::unique_ptr<Voice> start(const Sound& sound, const Playback& playback) override;

private:
    using Samples = std::shared_ptr<Mix_Chunk>; // null for what cannot be decoded

    std::unique_ptr<Voice> startStream(const Sound& sound, const Playback& playback);
    std::unique_ptr<Voice> startSamples(const Sound& sound, const Playback& playback);
    Samples decoded(const Sound& sound);
    int freeChannel();

    bool open;
    Limiter limiter;

    // A voice holds a token for what it plays on, also after its end, so that nobody else is given it meanwhile.
    std::weak_ptr<void> streamToken;
    std::vector<std::weak_ptr<void>> channelTokens;

    // By their files. One that is being decoded has no samples yet.
    using Sounds = std::map<std::weak_ptr<const Bytes>, std::optional<Samples>, std::owner_less<>>;
    const std::shared_ptr<Sounds> sounds = std::make_shared<Sounds>();
};
