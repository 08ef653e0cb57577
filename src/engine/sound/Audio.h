// Plays sounds, any number at once, and turns their ends into events of the loop. It owns the audio device,
// which it opens at the first play: start-up never waits for it.
#pragma once

#include "engine/sound/Sound.h"
#include "engine/sound/SoundChannel.h"

class AudioOutput;

class Audio : public Owner {
public:
    static Audio& getInstance();

    // Whether the sound can be played at once. If not, it is decoded beside the event thread, and `prepared` follows.
    bool prepare(const Sound& sound);
    Signal<> prepared;

    // Never null. A sound that cannot be decoded gives a channel that is not playing and never completes.
    Ref<SoundChannel> play(const Sound& sound, const Playback& playback = {});

    // On iOS: mix with other applications' sound and obey the silent switch. Call it before the first play.
    void useAmbientMode();

    // Stops every channel and closes the device with its thread. A later play opens it again.
    void close();
    bool closesWhenSilent = false;                            // while the player wants no sound
    void setOutput(std::shared_ptr<AudioOutput> replacement); // in place of the device, from now on

private:
    Audio();
    ~Audio() override;

    AudioOutput& openOutput();
    void reportEnds();

    std::shared_ptr<AudioOutput> output, standIn; // the first only while it is open
    std::vector<Ref<SoundChannel>> channels;
    bool decoding = false; // for somebody who waits for `prepared`
};
