// One play of a sound, as `Audio::play` gives it. `Audio` keeps it while it plays, so a caller that wants
// neither to stop it nor to hear of its end may drop it.
#pragma once

#include "engine/base/Signal.h"

class Voice;

class SoundChannel : public Owner {
public:
    SoundChannel(std::unique_ptr<Voice> voice, double volume);
    ~SoundChannel() override;

    bool playing() const { return voice != nullptr; }
    void stop();

    double volume() const { return volume_; }
    void setVolume(double volume);

    Signal<> completed; // an event of its own on the loop; never after `stop`

private:
    friend class Audio;
    bool reachedEnd() const;
    void complete();

    std::unique_ptr<Voice> voice;
    double volume_;
};
