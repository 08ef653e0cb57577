/*
 * One controller slot brings up both singletons, gem before emblem; the batch slot requests the
 * auto-explore state through GemcopyCtrl.
 */
#include "towers/joinTowers.h"

#include "pages/startup/startUpSlots.h"
#include "towers/emblem/EmblemTowerCtrl.h"
#include "towers/gem/GemcopyCtrl.h"

void joinTowers() {
    fillSlot(ControllerSlot::GemcopyCtrl, [] {
        GemcopyCtrl::getInstance();
        EmblemTowerCtrl::getInstance();
    });
    fillSlot(BatchSlot::AutoExplore, [] { GemcopyCtrl::getInstance().reqAutoInfo(); });
}
