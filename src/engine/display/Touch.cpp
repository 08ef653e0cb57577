/*
 * Answers questions about a touch from its stored route and positions, without looking at the
 * tree's present parents.
 */
#include "engine/display/Touch.h"

#include <algorithm>

bool Touch::isTouching(const DisplayObject* object) const {
    return std::ranges::find(route, object, &Ref<DisplayObject>::get) != route.end();
}

bool Touch::hasDraggedAround(const DisplayObject* object) const {
    const auto placeOf = [this](const DisplayObject* stop) {
        return std::ranges::find(route, stop, &Ref<DisplayObject>::get);
    };
    // With the route cell, list, stage and the list dragged, the cell gives 0 < 1, true; the list
    // itself gives 1 < 1, false.
    return placeOf(dragged) != route.end() && placeOf(object) < placeOf(dragged);
}

Point Touch::getLocation(const DisplayObject* space) const {
    return space ? space->globalToLocal(position) : position;
}

Point Touch::getPreviousLocation(const DisplayObject* space) const {
    return space ? space->globalToLocal(previousPosition) : previousPosition;
}

// Subtracts after converting both points, so the result is in the space's own scale.
Point Touch::getMovement(const DisplayObject* space) const {
    const Point now = getLocation(space), before = getPreviousLocation(space);
    return {now.x - before.x, now.y - before.y};
}
