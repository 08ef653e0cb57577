// What the player is asked before an offer of the mystery shop is bought or replaced.
// The offer may be gone by the time of the answer: `agreed` has to look.
#pragma once

#include "engine/base/Handler.h"

struct SmShopVO;

namespace offerQuestions {

void askToBuy(const SmShopVO& offer, const Handler<>& agreed); // with too few diamonds it only warns
void askToReplace(const Handler<>& agreed);

} // namespace offerQuestions
