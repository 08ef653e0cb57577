// What makes a layer look cut from paper: bands around its shape and a hard shadow below it.
// Free functions without state.
#pragma once

#include "drawing/Fill.h"

struct Band {
    double width;
    Fill fill;
};

// The bands are given from the inside out.
Layer outlined(const Layer& layer, const std::vector<Band>& bands);

Layer shadowed(const Layer& layer, int drop, const Fill& fill);
