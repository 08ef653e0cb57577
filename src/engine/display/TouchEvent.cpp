/*
 * Searches the event's touches for those whose route holds an object, and records which object
 * drags a finger.
 */
#include "engine/display/TouchEvent.h"

namespace {

bool matches(const Touch& touch, const DisplayObject* object, std::optional<TouchPhase> phase) {
    return (!phase || touch.phase == *phase) && touch.isTouching(object);
}

} // namespace

const Touch* TouchEvent::getTouch(const DisplayObject* object, std::optional<TouchPhase> phase) const {
    for (const Touch& touch : touches) {
        if (matches(touch, object, phase))
            return &touch;
    }
    return nullptr;
}

// The pointers lead into `touches`, so they end with the event or when that list changes.
std::vector<const Touch*> TouchEvent::getTouches(const DisplayObject* object, std::optional<TouchPhase> phase) const {
    std::vector<const Touch*> found;
    for (const Touch& touch : touches) {
        if (matches(touch, object, phase))
            found.push_back(&touch);
    }
    return found;
}

void TouchEvent::claimAsDrag(const Touch& finger) {
    for (Touch& touch : touches) {
        // The outermost claim wins in either order: an outer list replaces an inner one, but an
        // inner one cannot replace the outer.
        if (touch.id == finger.id && !touch.hasDraggedAround(currentTarget))
            touch.dragged = currentTarget;
    }
}
