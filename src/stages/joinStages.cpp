/*
 * Fills four slots with callbacks for the stage pages and the boss trial. Each callback fetches
 * its singleton when it runs, so no instance is captured here.
 */
#include "stages/joinStages.h"

#include "pages/startup/startUpSlots.h"
#include "stages/CopyContentCtrl.h"
#include "stages/trial/BossControler.h"
#include "stages/trial/BossProxy.h"

void joinStages() {
    fillSlot(ControllerSlot::CopyContentCtrl, [] { CopyContentCtrl::getInstance(); });
    fillSlot(ControllerSlot::BossControler, [] { BossControler::getInstance().updateBossList(); });
    fillSlot(ResetSlot::BossProxy, [] { BossProxy::getInstance().dispose(); });
    fillSlot(BatchSlot::BossTrial, [] { BossControler::getInstance().isOpenNewRequest(); });
}
