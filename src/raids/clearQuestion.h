// Asks whether to pay so many diamonds for the end of a cool-down.
#pragma once

#include "engine/base/Handler.h"

void askToClearCoolDown(int diamonds, const Handler<>& agreed);
