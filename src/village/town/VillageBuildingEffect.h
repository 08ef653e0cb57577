// A looping sign of a combo on the town grid: the frame round a plot, or the line between two. It takes no touches.
#pragma once

#include "core/display/EffectSlot.h"

class VillageBuildingEffect : public Sprite {
public:
    enum class Kind { highlight, horizontal, vertical };

    explicit VillageBuildingEffect(Kind kind) : kind(kind) { touchable = false; }

    void setPlaying(bool wanted); // one that plays already goes on

private:
    Kind kind;
    EffectSlot clip;
};
