// The stages and how the logical one lies on the screen, for every screen that places something in device pixels.
// The game shell sets the viewport and the scale once, when the engine starts.
#pragma once

#include "engine/base/geometry.h"

class Engine;
class Stage;

struct StageProxy {
    static constexpr int UI_WIDTH = 640, UI_HEIGHT = 960;
    static const double FrameRate, FrameTime; // frames a second; milliseconds a frame

    static Engine& engine();
    static Stage& GStage();
    static Stage& NativeStage();

    // Where a logical point lies on the screen. On Windows the two are the same.
    static Point getNativePoint(Point logical);

    static Rect StStageViewPort;
    static double UIScaleRate; // screen pixels a logical unit
};
