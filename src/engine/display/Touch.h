// One finger (or the mouse while its button is down), from "began" to "ended". The engine owns it; listeners that
// need it after the event keep a copy, or just its id.
#pragma once

#include "engine/display/DisplayObject.h"

#include <vector>

// Only a finger that rests while another one acts is stationary.
enum class TouchPhase { began, moved, stationary, ended };

struct Touch {
    int id = 0;
    TouchPhase phase = TouchPhase::began;
    Point position, previousPosition; // on its stage
    double timestamp = 0;             // seconds on the event loop's clock

    // It ended, but is no tap: the system or stopping the engine has ended it, or it has dragged a list that the
    // listening object lies in. Whatever was pressed lets go without acting.
    bool lost = false;
    const DisplayObject* dragged = nullptr; // the outermost object on its route that it has dragged

    // What was hit when it began, then that object's ancestors. A target that leaves the stage keeps its last
    // ancestors, so a list goes on scrolling when the cell under the finger is recycled.
    std::vector<Ref<DisplayObject>> route;

    DisplayObject* target() const { return route.empty() ? nullptr : route.front().get(); }
    bool isTouching(const DisplayObject* object) const;       // the object is the target or one of its ancestors
    bool hasDraggedAround(const DisplayObject* object) const; // what it has dragged lies above this on its route

    Point getLocation(const DisplayObject* space) const;
    Point getPreviousLocation(const DisplayObject* space) const;
    Point getMovement(const DisplayObject* space) const;
};
