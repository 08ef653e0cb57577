#include "growth/joinGrowth.h"

#include "growth/advance/YLAdvanceCtrl.h"
#include "growth/materials/YLCailiaoCtrl.h"
#include "pages/startup/startUpSlots.h"

void joinGrowth() {
    fillSlot(ControllerSlot::YLAdvanceCtrl, [] { YLAdvanceCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLCailiaoCtrl, [] { YLCailiaoCtrl::getInstance(); });
}
