#include "engine/sound/Limiter.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr std::size_t speakers = 2, blockFrames = 1024;
constexpr float ceiling = 0.97f;

// The change of the gain from frame to frame: all the way down in 3 ms, up again in half a second.
constexpr float fall = 1.f / 128, rise = 1.f / 22'000;

} // namespace

void Limiter::apply(std::span<float> samples) {
    constexpr std::size_t blockSize = blockFrames * speakers;
    for (std::size_t start = 0; start < samples.size(); start += blockSize)
        applyToBlock(samples.subspan(start, std::min(blockSize, samples.size() - start)));
}

// Backwards first, so that the gain falls ahead of a peak and the wave keeps its shape.
void Limiter::applyToBlock(std::span<float> samples) {
    const std::size_t frames = samples.size() / speakers;
    std::array<float, blockFrames + 1> highestGain;
    highestGain[frames] = 1;
    for (std::size_t frame = frames; frame-- > 0;) {
        const float level = std::max(std::abs(samples[frame * speakers]), std::abs(samples[frame * speakers + 1]));
        highestGain[frame] = std::min(ceiling / std::max(ceiling, level), highestGain[frame + 1] + fall);
    }
    for (std::size_t frame = 0; frame < frames; ++frame) {
        gain = std::min(gain + rise, highestGain[frame]);
        for (float& sample : samples.subspan(frame * speakers, speakers))
            sample *= gain;
    }
}
