#include "engine/motion/MovieClip.h"

#include "engine/app/Engine.h"
#include "engine/display/EndlessMotion.h"
#include "engine/motion/Juggler.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

// Keeps a clip that runs at the engine's own rate from showing a frame twice for a rounding error.
constexpr double frameSlack = 1e-9;

// Frames come on a fixed grid, but their times are measured: 33, 33, 34 ms and a little jitter. Taken as they are, they
// would make a clip at the engine's rate show some pictures twice and skip others.
double evenedOut(double seconds) {
    constexpr double jitter = 0.25; // of a frame
    const double measured = seconds * Engine::frameRate, whole = std::round(measured);
    return whole >= 1 && std::abs(measured - whole) <= jitter ? whole / Engine::frameRate : seconds;
}

Ref<Texture> firstOf(const std::vector<Ref<Texture>>& frames) {
    if (frames.empty())
        throw std::invalid_argument("A clip needs at least one frame");
    return frames.front();
}

} // namespace

MovieClip::MovieClip(std::vector<Ref<Texture>> frames, double fps) : Image(firstOf(frames)), frames(std::move(frames)) {
    setFps(fps);
}

void MovieClip::play() {
    playing = true;
    if (isComplete())
        seek(0);
}

void MovieClip::stop() {
    playing = false;
    seek(0);
}

int MovieClip::currentFrame() const {
    return std::min(static_cast<int>(position), numFrames() - 1);
}

void MovieClip::setFps(double value) {
    if (!(value > 0))
        throw std::invalid_argument("A clip's frame rate must be above 0");
    fps_ = value;
}

void MovieClip::advanceTime(double seconds) {
    const double reached = position + evenedOut(seconds) * fps_ + frameSlack;
    if (!isPlaying() || seconds <= 0 || !std::isfinite(reached))
        return;
    // Each picture of a slow loop stands for so long that it can wait for the others.
    const EndlessMotion motion(loop && fps_ * EndlessMotion::framesPerStep <= Engine::frameRate);
    seek(loop ? std::fmod(reached, numFrames()) : std::min<double>(reached, numFrames()));
    if (isComplete())
        dispatchEventWith(COMPLETE);
}

void MovieClip::dispose() {
    Juggler::getInstance().remove(this);
    Image::dispose();
}

void MovieClip::seek(double frame) {
    position = frame;
    if (const Ref<Texture>& shown = frames[currentFrame()]; shown != texture())
        setTexture(shown);
}
