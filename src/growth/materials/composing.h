// Turning fragments into heroes or treasures.
#pragma once

#include "tips/awards/awardRules.h"

struct MercStuff1Vo;

namespace composing {

void request(const MercStuff1Vo& row); // every full set at once; a warning without one
void request(int fragmentId, int productId);
void showResult(int awardType = AwardType::hero); // what the last request has made

} // namespace composing
