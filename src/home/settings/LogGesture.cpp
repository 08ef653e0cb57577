/*
 * Watches touches on the whole stage and toggles the log layer when the right number of fingers
 * move together. The layer's visibility is the state itself; the frame statistics and the saved
 * flag follow it.
 */
#include "home/settings/LogGesture.h"

#include "core/config/ConfigManager.h"
#include "core/display/LayerMgr.h"
#include "core/log/FrameStats.h"
#include "core/log/Log.h"
#include "core/stage/StageProxy.h"
#include "engine/display/Stage.h"
#include "engine/display/TouchEvent.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

namespace {

constexpr Millis pauseBetweenLooks = 100;

int fingersNeeded() {
    return ConfigManager::OSType == OS_WINDOWS ? 2 : 4;
}

void toggleLog() {
    Sprite& layer = *LayerMgr::getInstance().LogLayer;
    layer.setVisible(!layer.visible());
    FrameStats::setShown(layer.visible());
    Log::saveFlag(layer.visible());
}

} // namespace

void LogGesture::start() {
    StageProxy::GStage().addTouchListener({this, &LogGesture::onStageTouch});
}

void LogGesture::stop() {
    StageProxy::GStage().removeTouchListener({this, &LogGesture::onStageTouch});
}

// Looks at most once in 100 ms. Skipped events don't move `lastLook`: after a look at 0, an event
// at 60 is ignored and one at 100 is examined. The count must match exactly, and resting fingers
// don't add to it.
void LogGesture::onStageTouch(TouchEvent& event) {
    const Millis now = EventLoop::getInstance().now();
    if (lastLook && now - *lastLook < pauseBetweenLooks)
        return;
    lastLook = now;
    if (std::ranges::count(event.touches, TouchPhase::moved, &Touch::phase) == fingersNeeded())
        toggleLog();
}
