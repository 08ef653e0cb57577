// Turns the mix down for as long as it would be cut off, and gently up again. A mix that fits passes unchanged.
// The mixer's output owns it; it works on the audio thread, and allocates nothing there.
#pragma once

#include <span>

class Limiter {
public:
    // The next few milliseconds of the mix, 1 being the loudest that the device can play.
    void apply(std::span<float> samples);

private:
    float gain = 1;
};
