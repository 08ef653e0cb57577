// Turns the sample's layout sources into the layout files that the client reads:
// fragments put in, repeats written out, left-out attributes filled, compressed.
#pragma once

#include "Output.h"

void packLayouts(const std::string& sample, Output& output);
