// A building's picture, which stands with the middle of its foot on a point whatever its size.
// A member of the view that has the holder.
#pragma once

#include "ui/view/Control.h"
#include "ui/widgets/BitmapEx.h"

struct VillageBuildCfg;

class StandingPicture {
public:
    StandingPicture() = default;
    StandingPicture(Control<BitmapEx> holder, Point foot, double scale = 1); // the foot from the holder's place

    void show(const VillageBuildCfg* row); // null: nothing

private:
    Control<BitmapEx> holder;
};
