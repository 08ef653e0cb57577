#include "engine/display/Touch.h"

#include <algorithm>

bool Touch::isTouching(const DisplayObject* object) const {
    return std::ranges::find(route, object, &Ref<DisplayObject>::get) != route.end();
}

Point Touch::getLocation(const DisplayObject* space) const {
    return space ? space->globalToLocal(position) : position;
}

Point Touch::getPreviousLocation(const DisplayObject* space) const {
    return space ? space->globalToLocal(previousPosition) : previousPosition;
}

Point Touch::getMovement(const DisplayObject* space) const {
    const Point now = getLocation(space), before = getPreviousLocation(space);
    return {now.x - before.x, now.y - before.y};
}
