/*
 * Keeps the latest ten frame times and derives the average, the missing frame rate and the delay
 * from them. Each frame is measured first, then the renderers run, and last a long frame is
 * announced by an event.
 */
#include "core/time/RenderManage.h"

#include "engine/app/Engine.h"
#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <cmath>
#include <numeric>

namespace {

constexpr std::size_t framesAveraged = 10;
constexpr Millis overFrameTime = 100;
constexpr int wholeFrameTime = 1000 / Engine::frameRate;

} // namespace

RenderManage::RenderManage() {
    frameTimes.reserve(framesAveraged);
    startRender();
}

RenderManage& RenderManage::getInstance() {
    static auto& instance = forever(new RenderManage);
    return instance;
}

void RenderManage::startRender() {
    running = true;
    // Time spent stopped is not measured as a frame.
    previousStep = EventLoop::getInstance().now();
}

void RenderManage::enterFrameHandler() {
    if (!running)
        return;
    if (frameTimes.size() == framesAveraged)
        frameTimes.erase(frameTimes.begin());
    frameTimes.push_back(EventLoop::getInstance().now() - previousStep);
    renderers.send();
    // The clock is read again after the renderers, so a frame time runs from the end of one step
    // to the start of the next, without the renderers' own work.
    previousStep = EventLoop::getInstance().now();
    if (frameTimes.back() >= overFrameTime)
        dispatchEventWith(OVER_FRAME_TIME);
}

double RenderManage::diff() const {
    return frameTimes.empty() ? 0 : static_cast<double>(frameTimes.back());
}

double RenderManage::averageDiff() const {
    const double sum = std::accumulate(frameTimes.begin(), frameTimes.end(), 0.0);
    return sum == 0 ? diff() : sum / static_cast<double>(frameTimes.size());
}

int RenderManage::scale() const {
    // An average of 40 ms means 25 frames a second, which is taken from the rate. An average of
    // zero would divide by zero, so nothing is taken off.
    return Engine::frameRate - (averageDiff() == 0 ? 0 : toInt32(1000 / averageDiff()));
}

int RenderManage::frameDelay() const {
    // Negative when frames come faster than the rate asks.
    return toInt32(std::floor(averageDiff() - wholeFrameTime));
}
