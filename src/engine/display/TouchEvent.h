// What the fingers have just done. It rises from the touched objects to the stage and reaches each object once.
// It lives on the engine's stack for the time of the dispatch.
#pragma once

#include "engine/display/Touch.h"

struct TouchEvent {
    // The first touch on the object or on one of its children, in that phase if one is given. Else null.
    const Touch* getTouch(const DisplayObject* object, std::optional<TouchPhase> phase = {}) const;
    std::vector<const Touch*> getTouches(const DisplayObject* object, std::optional<TouchPhase> phase = {}) const;

    // The same for the object that is listening: `if (event.touch(TouchPhase::ended)) ...`
    const Touch* touch(std::optional<TouchPhase> phase = {}) const { return getTouch(currentTarget, phase); }

    // The listening object follows this finger as a drag. Everything inside it will hear the release as `lost`.
    void claimAsDrag(const Touch& finger);

    void stopPropagation() { stopped = true; } // the current target's other listeners still run
    void stopImmediatePropagation() { stopped = stoppedAtOnce = true; }

    std::vector<Touch> touches; // every finger on this stage, those that have just acted first
    DisplayObject* target = nullptr;
    DisplayObject* currentTarget = nullptr;
    bool stopped = false;
    bool stoppedAtOnce = false;
};
