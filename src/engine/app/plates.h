// Rounded boards and buttons painted in code, for what the engine shows before there is any picture to load.
// The caller owns the picture.
#pragma once

#include "engine/base/geometry.h"
#include "engine/texture/Picture.h"

#include <initializer_list>

// A filled rounded rectangle, measured from the plate's edges.
struct PlateLayer {
    double inset, radius;
    std::uint32_t topColor, footColor; // RGB
    double footInset = 0;              // beyond `inset`
    double alpha = 1;
};

// The layers from the bottom up, their measures multiplied by `unit`.
Picture paintPlate(int width, int height, double unit, std::initializer_list<PlateLayer> layers);
