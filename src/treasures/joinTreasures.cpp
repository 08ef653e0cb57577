#include "treasures/joinTreasures.h"

#include "pages/startup/startUpSlots.h"
#include "treasures/fairies/FairyCtrl.h"

void joinTreasures() {
    fillSlot(ControllerSlot::FairyCtrl, [] { FairyCtrl::getInstance(); });
}
