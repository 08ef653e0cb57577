// The two looks of a button that takes a gift.
#pragma once

#include "core/color/Color.h"

class Scale9Button;

// Bright, with its caption in that colour; or grey, and deaf to touches.
void setClaimable(Scale9Button& button, bool claimable, std::uint32_t captionColor = Color::COLOR_GREEN);
