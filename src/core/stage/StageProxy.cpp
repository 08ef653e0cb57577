/*
 * Forwards to the engine's stages and maps logical points to screen pixels with a shared viewport
 * and scale.
 */
#include "core/stage/StageProxy.h"

#include "core/config/ConfigManager.h"
#include "engine/app/Engine.h"

const double StageProxy::FrameRate = Engine::frameRate, StageProxy::FrameTime = 1000.0 / Engine::frameRate;
Rect StageProxy::StStageViewPort{0, 0, UI_WIDTH, UI_HEIGHT};
double StageProxy::UIScaleRate = 1;

Engine& StageProxy::engine() {
    return Engine::getInstance();
}

Stage& StageProxy::GStage() {
    return engine().stage();
}

Stage& StageProxy::NativeStage() {
    return engine().nativeStage();
}

Point StageProxy::getNativePoint(Point logical) {
    if (ConfigManager::OSType == OS_WINDOWS)
        return logical;
    // Scales first, then shifts by the viewport's corner: with scale 1.5 and corner x 40, logical
    // x 100 lands at 190.
    return {logical.x * UIScaleRate + StStageViewPort.x, logical.y * UIScaleRate + StStageViewPort.y};
}
