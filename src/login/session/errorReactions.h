// What the player is shown when the server refuses something: an offer that helps where there is one, else its text.
// The message hub hands it the server's notices.
#pragma once

#include "engine/base/Handler.h"

struct SCMD9002;
struct SCMD9003;

namespace errorReactions {

void set(int code, Handler<const SCMD9002&> reaction); // a later feature's own, in place of the text

void onError(const SCMD9002& error);
void onItemShortage(const SCMD9003& shortage);

} // namespace errorReactions
