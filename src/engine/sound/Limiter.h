// Turns the mix down for as long as it would be cut off, and gently up again. A mix that fits passes unchanged.
// The mixer's output owns it; it works on the audio thread, and allocates nothing there.
#pragma once

#include <span>

class Limiter {
public:
    // Pairs of a left and a right sample, 1 being the loudest that the device can play.
    void apply(std::span<float> samples);

private:
    void applyToBlock(std::span<float> samples);

    float gain = 1;
};
