/*
 * Moves objects around a ring of fixed places until the wanted one stands in the middle slot.
 * setCenter picks the target, turnTowardsTarget reassigns the slots by one step, onFrame moves the
 * objects there, and settle fixes the result and starts another turn if the target isn't in the
 * middle yet. While a turn runs, `slots` already holds its final arrangement.
 */
#include "core/display/RotateHelper.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

RotateHelper::RotateHelper(Sprite* parent, std::vector<Ref<DisplayObject>> objects, double baseScale, double baseAlpha)
    : container(share(parent)), objects(std::move(objects)), baseScale(baseScale), baseAlpha(baseAlpha) {
    // The parameter has been moved from by now, hence this->objects.
    if (count() == 0 || std::ranges::count(this->objects, nullptr) > 0)
        throw std::invalid_argument("A carousel needs an object for each slot");
    for (int slot = 1; slot <= count(); ++slot) {
        slots.push_back({slot, slot, slot});
        places.push_back({objectOn(slot)->x(), objectOn(slot)->y()});
    }
    target = centerSlot();
    centerLine = objectOn(target)->x() + objectOn(target)->width() / 2;
    settle();
}

void RotateHelper::setCenter(const DisplayObject* object) {
    const auto found = std::ranges::find(objects, object, [](const auto& held) { return held.get(); });
    if (found == objects.end() || *found == objectOn(centerSlot()))
        return;
    target = static_cast<int>(found - objects.begin()) + 1;
    if (!turning)
        turnTowardsTarget();
}

void RotateHelper::turnTowardsTarget() {
    const Ref<Sprite> holder = container.lock();
    if (!holder)
        return;
    const int placesBehindCenter = (target - centerObject() + count()) % count();
    // The shorter way round. With five objects and 3 in the middle, target 4 is 1 behind, so each
    // slot takes the object of the next one; target 1 is 3 behind, so each takes that of the slot
    // before, and a second turn follows.
    const int shift = placesBehindCenter < centerSlot() ? 1 : count() - 1;
    // A copy, because the loop overwrites slots that later steps still read.
    const std::vector<RotateCfg> before = slots;
    for (RotateCfg& slot : slots) {
        const RotateCfg& from = before[(slot.index - 1 + shift) % count()];
        slot = {from.index, slot.index, from.objIndex};
    }
    stackTowardsCenter(*holder);
    frame = 0;
    turning = true;
    holder->addFrameListener({this, &RotateHelper::onFrame});
}

// Adding goes from both ends inward, so the middle object comes last and covers its neighbours.
void RotateHelper::stackTowardsCenter(Sprite& holder) const {
    for (int slot = 1; slot < centerSlot(); ++slot) {
        holder.addChild(objectOn(slot));
        holder.addChild(objectOn(count() + 1 - slot));
    }
    holder.addChild(objectOn(centerSlot()));
}

void RotateHelper::onFrame() {
    const int frames = std::max(TotFrame, 1);
    for (const RotateCfg& slot : slots) {
        DisplayObject& object = *objectOn(slot.index);
        const Point from = places[slot.startindex - 1], to = places[slot.index - 1];
        object.setPosition(object.x() + (to.x - from.x) / frames, object.y() + (to.y - from.y) / frames);
        // An object that changes from one end of the row to the other, as from slot 1 to 5 of
        // five, crosses the middle and would grow there; it keeps the base scale and alpha
        // instead.
        const bool wraps = std::abs(slot.startindex - slot.index) == count() - 1;
        const double share = wraps ? 0 : nearness(object);
        object.setScale(std::lerp(baseScale, 1.0, share));
        object.setAlpha(std::lerp(baseAlpha, 1.0, share));
    }
    if (++frame < frames)
        return;
    if (const Ref<Sprite> holder = container.lock())
        holder->removeFrameListener({this, &RotateHelper::onFrame});
    // Comes after the listener is removed, since settle may start the next turn, which adds it
    // again.
    settle();
}

void RotateHelper::settle() {
    for (const RotateCfg& slot : slots) {
        DisplayObject& object = *objectOn(slot.index);
        object.setPosition(places[slot.index - 1].x, places[slot.index - 1].y);
        object.setScale(std::lerp(baseScale, 1.0, nearness(object)));
    }
    turning = false;
    if (centerObject() != target)
        turnTowardsTarget();
}

// 1 on the centre line, 0 as far from it as it is from the container's origin.
double RotateHelper::nearness(const DisplayObject& object) const {
    if (centerLine == 0)
        return 1;
    // With the centre line at 400, an object whose middle is at 300 gets 0.75, and a base scale of
    // 0.8 then becomes 0.95.
    return (centerLine - std::abs(object.x() + object.width() / 2 - centerLine)) / centerLine;
}
