// A place for a hero or a monster on the copy screen or in the cave: its head on a ring, its level, its name, and
// its hit points as a bar with a paler one that trails behind.
#pragma once

#include "battle/screen/unitFaceRules.h"
#include "ui/view/BaseView.h"

class UnitItem : public Owner {
public:
    UnitItem(const BaseView& screen, std::string_view itemName); // hidden at first

    void showFace(const UnitFace& face);
    void showLevel(int level);

    // A share is from 0 to 1.
    void setHealth(double share);
    void dropHealth(double share, double trailSeconds); // the bar at once
    void drainHealth(double share, Handler<> drained);  // both at their paces; `drained` when the trail has arrived

    const Ref<Sprite> sprite;
    const Rect effectRect; // the head's place in the item, as the layout has it

private:
    template <class T>
    Control<T> part(std::string_view partName) const {
        return screen.control<T>(partName, sprite);
    }
    void placeHead();
    void stopBars();

    const BaseView& screen;
    const Ref<DisplayObject> bar, trail;
    const double fullWidth;
};
