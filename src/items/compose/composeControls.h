// What the compose page and the source pop-up have in common on the screen.
// The controls belong to the caller's view.
#pragma once

#include "items/cards/CardFrame.h"

CardFrame goodsFrame(BaseView& view, std::string_view containerName);
