// The question before a paid reset of either tower. Whether the player can pay is the server's to say.
#pragma once

#include "engine/base/Handler.h"

// Names the price in crystals when they suffice, else in diamonds.
void askForPaidReset(int price, const Handler<>& agreed);
