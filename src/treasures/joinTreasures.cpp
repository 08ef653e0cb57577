#include "treasures/joinTreasures.h"

#include "pages/startup/startUpSlots.h"
#include "treasures/awakening/VocationAwakeCtr.h"
#include "treasures/fairies/FairyCtrl.h"
#include "treasures/runes/RuneCtrl.h"
#include "treasures/treasures/TreasureCtrl.h"

void joinTreasures() {
    fillSlot(ControllerSlot::TreasureCtrl, [] { TreasureCtrl::getInstance(); });
    fillSlot(ControllerSlot::RuneCtrl, [] { RuneCtrl::getInstance(); });
    fillSlot(ControllerSlot::FairyCtrl, [] { FairyCtrl::getInstance(); });
    fillSlot(ControllerSlot::VocationAwakeCtr, [] { VocationAwakeCtr::getInstance(); });
    fillSlot(BatchSlot::Awakening, [] { VocationAwakeCtr::getInstance().toGetVocationAwakeList(); });
}
