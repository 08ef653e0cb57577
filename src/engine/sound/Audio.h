// Plays sounds, any number at once, and turns their ends into events of the loop. It owns the audio device,
// which it opens at the first play: start-up never waits for it.
#pragma once

#include "engine/sound/Sound.h"
#include "engine/sound/SoundChannel.h"

class AudioOutput;

class Audio : public Owner {
public:
    static Audio& getInstance();

    // Never null. A sound that cannot be decoded gives a channel that is not playing and never completes.
    Ref<SoundChannel> play(const Sound& sound, const Playback& playback = {});

    // On iOS: mix with other applications' sound and obey the silent switch. Call it before the first play.
    void useAmbientMode();

    // Stops every channel and closes the device with its thread. A later play opens it again.
    void close();
    void setOutput(std::shared_ptr<AudioOutput> replacement);

private:
    Audio();
    ~Audio() override;

    void reportEnds();

    std::shared_ptr<AudioOutput> output;
    std::vector<Ref<SoundChannel>> channels;
};
