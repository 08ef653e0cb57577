// Darkens the stage and takes its touches, but for one rectangle.
#pragma once

#include "engine/display/Sprite.h"

class MaskWithHole : public Sprite {
public:
    MaskWithHole(const Rect& target, double stageWidth, double stageHeight, double maskAlpha);
};
