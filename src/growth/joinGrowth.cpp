#include "growth/joinGrowth.h"

#include "pages/startup/startUpSlots.h"

void joinGrowth() {}
