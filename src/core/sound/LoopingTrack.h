// A track that starts again, after its gap, whenever it ends: the music, or the ambient sound.
// The sound manager owns both and loads their files.
#pragma once

#include "engine/loop/Timer.h"
#include "engine/sound/Sound.h"

class SoundChannel;

class LoopingTrack : public Owner {
public:
    explicit LoopingTrack(bool streamed) : streamed(streamed) {}

    void play(Sound newSound, Millis newGap); // from the beginning, in place of what it played
    void silence();
    bool active() const { return channel != nullptr; } // also during the gap

    void setVolume(double value); // stays for later passes and tracks; ignored by them outside 0 to 1

private:
    void startPass();

    bool streamed;
    Sound sound;
    Millis gap = 0;
    double volume = 1;
    Ref<SoundChannel> channel;
    Timer nextPass;
};
