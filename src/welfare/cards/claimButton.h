// A button that takes a gift.
#pragma once

#include "core/color/Color.h"

class Scale9Button;

// Bright, with its caption in that colour; or not usable.
void setClaimable(Scale9Button& button, bool claimable, std::uint32_t captionColor = Color::COLOR_GREEN);
