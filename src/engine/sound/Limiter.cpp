#include "engine/sound/Limiter.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float ceiling = 0.97f;
constexpr float rise = 1.f / 44'100; // of the gain from sample to sample: all the way up takes half a second

} // namespace

// The gain is down to what the loudest sample needs before the first that is too loud, so the wave keeps its shape.
void Limiter::apply(std::span<float> samples) {
    float peak = ceiling;
    for (const float sample : samples)
        peak = std::max(peak, std::abs(sample));
    const float needed = ceiling / peak;
    const auto tooLoud = std::ranges::find_if(samples, [&](float sample) { return std::abs(sample) * gain > ceiling; });
    const float fall = (gain - needed) / static_cast<float>(tooLoud - samples.begin() + 1);
    for (float& sample : samples) {
        gain = gain > needed ? std::max(gain - fall, needed) : std::min(gain + rise, needed);
        sample *= gain;
    }
}
