// The eight layers that decide what covers what on the engine's stage. They are null until the first `getInstance`
// and then live for the whole run.
#pragma once

#include "engine/base/Owner.h"

#include <vector>

class Sprite;

class LayerMgr {
public:
    static LayerMgr& getInstance(); // puts the layers below everything that the stage holds

    // Empties the layers; the next `getInstance` places the same ones again.
    static void disposeStatic();
    static void clearChildren(Sprite* container);

    // From the bottom to the top.
    static Sprite* SceneLayer;
    static Sprite* MainUILayer;
    static Sprite* UILayer;     // open windows
    static Sprite* EffectLayer; // full-screen effects
    static Sprite* TopLayer;    // fading windows, the busy indicator, notices
    static Sprite* GuideLayer;  // the tutorial
    static Sprite* TipsLayer;   // tips, message boxes, floating words
    static Sprite* LogLayer;    // hidden at first

private:
    LayerMgr();

    void placeLayers();

    std::vector<Ref<Sprite>> layers;
};
