// Turns a row of objects like a carousel, a slot at a time; the nearer the middle, the larger an object is.
// The screen that made it holds it. It shares the objects, whose places at its making are the slots.
#pragma once

#include "engine/display/Sprite.h"

// One slot and who stands on it. Slots and objects count from 1.
struct RotateCfg {
    int startindex; // the slot that its object came from in this turn
    int index;
    int objIndex;
};

class RotateHelper : public Sprite {
public:
    // The objects are children of `parent`, whose frames drive the turns.
    RotateHelper(Sprite* parent, std::vector<Ref<DisplayObject>> objects, double baseScale = 0.8, double baseAlpha = 1);

    // Asked during a turn, it is followed up after that turn. An object that isn't in the row is ignored.
    void setCenter(const DisplayObject* object);

    int TotFrame = 6; // frames for one turn

private:
    int count() const { return static_cast<int>(objects.size()); }
    int centerSlot() const { return count() / 2 + 1; }
    int centerObject() const { return slots[centerSlot() - 1].objIndex; }
    const Ref<DisplayObject>& objectOn(int slot) const { return objects[slots[slot - 1].objIndex - 1]; }

    void turnTowardsTarget();
    void stackTowardsCenter(Sprite& holder) const;
    void onFrame();
    void settle();
    double nearness(const DisplayObject& object) const;

    WeakRef<Sprite> container;
    std::vector<Ref<DisplayObject>> objects;
    double baseScale, baseAlpha;
    std::vector<Point> places;
    std::vector<RotateCfg> slots;
    double centerLine = 0;
    int target = 0;
    int frame = 0;
    bool turning = false;
};
