#include "heroes/joinHeroes.h"

#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/startup/startUpSlots.h"

void joinHeroes() {
    fillSlot(ControllerSlot::YLMateCtrl, [] { YLMateCtrl::getInstance(); });
    fillSlot(ResetSlot::YLStartManager, [] { YLStartManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Heroes, [] { YLStartController::getInstance().initMercInfo(); });
}
