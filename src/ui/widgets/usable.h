// The one look of a button that cannot be used just now.
#pragma once

#include "core/color/Color.h"

class Scale9Button;

// Usable, its caption has that colour. Otherwise it is grey, caption and all, and lets touches through.
void setUsable(Scale9Button& button, bool usable, std::uint32_t captionColor = Color::COLOR_WHITE);
