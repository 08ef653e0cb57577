// Runs a window's transition: half a second's fade on the top layer, or a change at once. Meanwhile it holds the
// window lock and blocks touches; an error on the way is reported, and both are let go all the same.
#pragma once

#include "engine/base/Handler.h"

class PopContainer;
class Quad;

class PopEffectCtr {
public:
    static constexpr int NONE_EFFECT_ID = -1;
    static constexpr int FADE_EFFECT_ID = 1;

    // `done` runs once the window stack has the window, and not when the fade is reversed or cut short.
    static void popUp(PopContainer& window, int effectId = NONE_EFFECT_ID, const Handler<>& done = {});
    static void popBack(PopContainer& window, int effectId = NONE_EFFECT_ID, const Handler<>& done = {});

    // Turns this window's running fade round, to end within a frame.
    static void changeCurrentPop(PopContainer& window, bool open);
    static void closeCurrentPop(); // ends the running fade now, with its window closed

    static PopContainer* currentPopCon(); // the fading window, or null
    static const Ref<Quad>& bgQuad();     // the touch blocker

private:
    static void fade(PopContainer& window, bool open, double seconds, const Handler<>& done);
    static void endFade(bool open, const Handler<>& done);
    static void finish(PopContainer& window, bool open, const Handler<>& done);
};
