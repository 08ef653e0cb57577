// The price tip, for a caller that only wants to hear a yes: `askDiamondPrice(50, {this, &Shop::buy})`.
#pragma once

#include "engine/base/Handler.h"

void askDiamondPrice(int price, const Handler<>& agreed);
