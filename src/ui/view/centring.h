// The rule by which views, tips and message boxes centre things on whole pixels.
#pragma once

#include "engine/base/numbers.h"

class DisplayObject;

// Where something of this size begins in the middle of the room. An odd pixel goes behind it.
inline int centredIn(double room, double size) {
    return toInt32(room - size) >> 1;
}

void centreOnStage(DisplayObject& object);
