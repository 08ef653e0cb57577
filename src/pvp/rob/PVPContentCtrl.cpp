#include "pvp/rob/PVPContentCtrl.h"

#include "battle/run/MinorController.h"
#include "core/notify/GameDispatcher.h"
#include "pvp/rob/PVPEvent.h"
#include "pvp/rob/PVPMainView.h"
#include "pvp/rob/PVPResultView.h"

PVPContentCtrl::PVPContentCtrl()
    : page({PopKey::PVP_ROBMAIN, PopKey::PVP_ATKREPORT, PopKey::PVP_DEFREPORT, PopKey::PVP_WEEKAWARD},
           {.life = PageLife::kept}) {
    GameDispatcher::addNotify(PVPEvent::SHOW_PVP_RESULT, {this, &PVPContentCtrl::showResult});
}

void PVPContentCtrl::showResult(Event& event) {
    result->showResult(event.data.get<SCMD1903>());
    MinorController::getInstance().exitScene();
}
