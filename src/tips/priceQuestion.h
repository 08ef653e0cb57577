// The price tip, for a caller that only wants to hear a yes: `askDiamondPrice(50, {this, &Shop::buy})`.
#pragma once

#include "tips/SaleTip.h"

void askPrice(SaleTip::Data sale, const Handler<>& agreed); // in the place of its `callBack`
void askDiamondPrice(int price, const Handler<>& agreed);
