// What tips and reward pop-ups have in common on the screen.
// The caller owns what it is given.
#pragma once

#include "engine/base/Owner.h"

#include <cstdint>

class BaseView;
class DisplayObject;
class Image;

Ref<Image> makeVeil(std::uint32_t argb); // as large as the stage; it takes the touches
void centreOnStage(DisplayObject& object);

// The words of a tip come from anywhere and may be of any length: the view's labels make room by shrinking them.
void shrinkLongTexts(const BaseView& view);
