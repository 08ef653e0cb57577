/*
 * Holds the voice while the sound plays: without one it is stopped or complete, yet its volume can
 * still be read and set.
 */
#include "engine/sound/SoundChannel.h"

#include "engine/sound/AudioOutput.h"

SoundChannel::SoundChannel(std::unique_ptr<Voice> voice, double volume) : voice(std::move(voice)), volume_(volume) {}
SoundChannel::~SoundChannel() = default;

void SoundChannel::stop() {
    voice.reset();
}

void SoundChannel::setVolume(double volume) {
    volume_ = volume;
    if (voice)
        voice->setVolume(volume);
}

bool SoundChannel::reachedEnd() const {
    return voice && voice->ended();
}

void SoundChannel::complete() {
    if (!playing())
        return;
    // Before the signal, so that its listeners find `playing` false.
    stop();
    completed.send();
}
