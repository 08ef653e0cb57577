#include "heroes/joinHeroes.h"

#include "heroes/YLMateCtrl.h"
#include "heroes/YLStartController.h"
#include "heroes/YLStartManager.h"
#include "home/startup/startUpSlots.h"

void joinHeroes() {
    fillSlot(ControllerSlot::YLMateCtrl, [] { YLMateCtrl::getInstance(); });
    fillSlot(ResetSlot::YLStartManager, [] { YLStartManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Heroes, [] { YLStartController::getInstance().initMercInfo(); });
}
