/*
 * Registers two callbacks: one creates the controller, the other disposes of the manager's data
 * and then clears the session of a controller that already exists.
 */
#include "village/joinVillage.h"

#include "pages/startup/startUpSlots.h"
#include "village/VillageCtrl.h"
#include "village/VillageMgr.h"

void joinVillage() {
    fillSlot(BatchSlot::Village, [] { VillageCtrl::getInstance(); });
    fillSlot(ResetSlot::VillageMgr, [] {
        VillageMgr::getInstance().dispose();
        if (auto controller = VillageCtrl::existing())
            controller->forgetSession();
    });
}
