// The bobbing arrow that says whether a piece is better or worse than the one worn, centred on its own place.
// Its parent holds it. It takes no touches, and goes after five minutes.
#pragma once

#include "engine/display/Sprite.h"
#include "items/equip/equipRules.h"

class EffectMovie;

class VerdictArrow : public Sprite {
public:
    explicit VerdictArrow(Point place);

    void show(equipRules::Verdict wanted); // none for "same"; the one that plays already goes on

private:
    Ref<EffectMovie> effect;
    equipRules::Verdict verdict = equipRules::Verdict::same;
};
