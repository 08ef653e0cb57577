// The narrow interface to whatever makes the noise: the mixer, or a recording stand-in in tests.
// `Audio` owns the output and ends all its voices before it.
#pragma once

#include "engine/base/Handler.h"
#include "engine/sound/Sound.h"

// One sound being played. Destroying the voice silences it.
class Voice {
public:
    virtual ~Voice() = default;

    virtual bool ended() const = 0;
    virtual void setVolume(double volume) = 0;
};

class AudioOutput {
public:
    virtual ~AudioOutput() = default;

    // Whether `start` would now lose no time over this sound. If not, that is seen to, and `later` runs afterwards.
    virtual bool prepare(const Sound&, const Handler<>& /*later*/) { return true; }

    // Null when the sound cannot be played.
    virtual std::unique_ptr<Voice> start(const Sound& sound, const Playback& playback) = 0;
};
