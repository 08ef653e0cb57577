#include "pvp/joinPvp.h"

#include "battle/run/SceneType.h"
#include "battle/run/runResults.h"
#include "pages/startup/startUpSlots.h"
#include "pvp/arena/ArenaCtl.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/rob/PVPContentCtrl.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPManager.h"

void joinPvp() {
    fillSlot(ControllerSlot::PVPContentCtrl, [] { PVPContentCtrl::getInstance(); });
    fillSlot(ResetSlot::PVPManager, [] { PVPManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Plunder, [] { PVPController::getInstance().init(); });
    runResults::setRequest(SceneType::PVP, [] { PVPController::getInstance().send1903(); });

    ArenaSource::provide(&ArenaManager::getInstance());
    fillSlot(ControllerSlot::ArenaCtl, [] { ArenaCtl::getInstance(); });
    fillSlot(ResetSlot::ArenaManager, [] { ArenaManager::getInstance().dispose(); });
    fillSlot(BatchSlot::Arena, [] { ArenaCtl::getInstance().init(); });
}
