/*
 * Gives the start-up a function for each of the two controllers, which calls its `getInstance`.
 */
#include "emblems/joinEmblems.h"

#include "emblems/emblems/EmblemCtrl.h"
#include "emblems/gems/GemCtrl.h"
#include "pages/startup/startUpSlots.h"

void joinEmblems() {
    fillSlot(ControllerSlot::EmblemCtrl, [] { EmblemCtrl::getInstance(); });
    fillSlot(ControllerSlot::GemCtrl, [] { GemCtrl::getInstance(); });
}
