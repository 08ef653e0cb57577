/*
 * Measures the frame rate over periods of at least a second and shows it on a strip at the bottom
 * of the screen. `setShown` puts the strip into the log layer or takes it out, and `init` starts
 * the clock and the frame listener that drives `countFrame`.
 */
#include "core/log/FrameStats.h"

#include "core/assets/ColorImageMgr.h"
#include "core/assets/GAssetsMgr.h"
#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "engine/loop/EventLoop.h"
#include "engine/text/TextField.h"

namespace {

constexpr Millis period = 1000;
constexpr int lineHeight = 32, fontSize = 20;
constexpr std::int64_t mebibyte = 1 << 20;

} // namespace

void FrameStats::setShown(bool shown) {
    Sprite& layer = *LayerMgr::getInstance().LogLayer;
    // The search finds the label, whose parent is the strip itself. Removing first means that
    // showing it twice starts it afresh and does not add a second one.
    if (const Ref<DisplayObject> label = layer.findByName(labelName))
        layer.removeChild(label->parent(), true);
    if (shown)
        layer.add<FrameStats>();
}

void FrameStats::init() {
    Sprite::init();
    touchable = false;
    setY(StageProxy::UI_HEIGHT - lineHeight);
    addChild(ColorImageMgr::getColorImage(StageProxy::UI_WIDTH, lineHeight, ColorImageMgr::ALPHA_BLACK_D9));
    label = add<TextField>(StageProxy::UI_WIDTH, lineHeight, "", deviceFontName, fontSize, 0xFFFFFF);
    label->name = labelName;
    periodStart = lastFrame = EventLoop::getInstance().now();
    addFrameListener({this, [this](double) { countFrame(); }});
}

void FrameStats::countFrame() {
    const Millis now = EventLoop::getInstance().now();
    longestFrame = std::max(longestFrame, now - std::exchange(lastFrame, now));
    ++frames;
    const Millis elapsed = now - periodStart;
    if (elapsed < period)
        return;
    // Adding half the divisor rounds to the nearest whole number: 30 frames in 1010 ms give 30505
    // / 1010 = 30, where plain division would give 29. The divisor is at least `period` here, so
    // it is not zero.
    label->setText(std::to_string((frames * period + elapsed / 2) / elapsed) + " fps   longest " +
                   std::to_string(longestFrame) + " ms   textures " +
                   std::to_string(GAssetsMgr::getInstance().textureBytes() / mebibyte) + " MiB");
    periodStart = now;
    longestFrame = frames = 0;
}
