// What the compose page and the source pop-up have in common on the screen.
// The controls belong to the caller's view.
#pragma once

#include "items/cards/CardFrame.h"

CardFrame goodsFrame(BaseView& view, std::string_view containerName);

// A button that cannot be used is grey, and lets touches through.
void setUsable(CaptionButton& button, bool usable);
