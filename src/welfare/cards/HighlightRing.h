// The ring that twinkles for a minute round a special prize. A member of the cell that shows the prize.
#pragma once

#include "core/display/EffectSlot.h"

class HighlightRing {
public:
    void show(Sprite& cell, int blick, Point centre); // from its start; a `blick` of 0 or less takes it away

private:
    EffectSlot clip;
};
