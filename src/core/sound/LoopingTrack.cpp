/*
 * Repeats one sound for as long as it is wanted. Each pass opens a new channel; its end starts a
 * timer for the gap, and the timer starts the next pass. `silence` breaks this circle at both
 * points.
 */
#include "core/sound/LoopingTrack.h"

#include "core/log/SLOG.h"
#include "engine/sound/Audio.h"

#include <algorithm>

namespace {

constexpr Millis shortestGap = 50; // what cannot be played ends at once, each time

} // namespace

void LoopingTrack::play(Sound newSound, Millis newGap) {
    sound = std::move(newSound);
    gap = newGap;
    startPass();
}

void LoopingTrack::silence() {
    if (channel)
        std::exchange(channel, nullptr)->stop();
    nextPass.stop();
}

void LoopingTrack::setVolume(double value) {
    const bool valid = value >= 0 && value <= 1;
    // With 1.5, the channel now playing keeps its volume and the next pass starts at 1.
    volume = valid ? value : 1;
    if (valid && channel)
        channel->setVolume(value);
}

void LoopingTrack::startPass() {
    silence();
    channel = Audio::getInstance().play(sound, {.volume = volume, .streamed = streamed});
    channel->completed.add({this, [this] {
                                // A gap of 0 becomes 50 ms and one of 2000 stays. The channel is
                                // kept meanwhile, which is why `active` holds during the gap.
                                nextPass.start(std::max(gap, shortestGap), {this, &LoopingTrack::startPass});
                            }});
    if (!channel->playing())
        SLOG::WARN("cannot play " + sound.name);
}
