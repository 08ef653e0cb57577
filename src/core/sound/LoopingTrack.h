// A track that starts again, after its gap, whenever it ends: the music, or the ambient sound.
// The sound manager owns both, loads their files and counts their gaps down.
#pragma once

#include "engine/base/Owner.h"
#include "engine/sound/Sound.h"

#include <optional>

class SoundChannel;

class LoopingTrack : public Owner {
public:
    explicit LoopingTrack(bool streamed) : streamed(streamed) {}

    void play(Sound newSound, Millis newGap); // from the beginning, in place of what it played
    void silence();
    bool active() const { return channel != nullptr; } // also during the gap

    void setVolume(double value); // stays for later passes and tracks; ignored by them outside 0 to 1
    void countDown(Millis time);

private:
    void startPass();

    bool streamed;
    Sound sound;
    Millis gap = 0;
    std::optional<Millis> gapLeft;
    double volume = 1;
    Ref<SoundChannel> channel;
};
