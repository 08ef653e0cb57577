// The two effects on the five places of the hunt: a circle where the next hunt runs, and a strike where one has just
// run, which hides the circle meanwhile. A member of the hunt's page.
#pragma once

#include "core/display/EffectSlot.h"
#include "engine/loop/Timer.h"

class HuntMarkers : public Owner {
public:
    // A position that is not on the board shows nothing.
    void circleAt(Sprite& board, int position);
    void strikeAt(Sprite& board, int position);
    void clear();

private:
    void showCircleUnlessStruck();

    EffectSlot circle, strike;
    Timer strikeTime;
};
