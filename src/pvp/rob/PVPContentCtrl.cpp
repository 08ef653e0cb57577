#include "pvp/rob/PVPContentCtrl.h"

#include "battle/run/MinorController.h"
#include "battle/run/SceneType.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "pvp/rob/PVPEvent.h"
#include "pvp/rob/PVPMainView.h"
#include "pvp/rob/PVPResultView.h"

PVPContentCtrl::PVPContentCtrl()
    : page({PopKey::PVP_ROBMAIN, PopKey::PVP_ATKREPORT, PopKey::PVP_DEFREPORT, PopKey::PVP_WEEKAWARD},
           {.life = PageLife::kept}) {
    GameDispatcher::addNotify(PVPEvent::SHOW_PVP_RESULT, {this, &PVPContentCtrl::showResult});
}

// A plunder that has made way for another battle is told of by its report alone.
void PVPContentCtrl::showResult(Event& event) {
    if (MinorController::getInstance().hasGoneOnFrom(SceneType::PVP))
        return;
    result->showResult(event.data.get<SCMD1903>());
    MinorController::getInstance().exitScene();
}
