// The ring that tells on a cell of about 100 x 100 how its growth went. It plays for half a second.
#pragma once

#include "core/display/EffectSlot.h"

inline void playGrowthRing(EffectSlot& slot, Sprite& cell, bool success) {
    slot.play(cell, success ? "Assets/Ui/emblem/effect/cg.atf" : "Assets/Ui/emblem/effect/sb.atf",
              {.place = success ? Point{48, 43} : Point{-22, -32}, .seconds = 0.5, .frameRate = 21});
}
