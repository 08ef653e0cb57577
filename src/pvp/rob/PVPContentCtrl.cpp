/*
 * Sets up the rob page for its four tabs and shows the result of a rob when
 * `PVPEvent::SHOW_PVP_RESULT` arrives. A result that belongs to the fight on screen is shown at
 * once and the scene is left; any other goes through `News`.
 */
#include "pvp/rob/PVPContentCtrl.h"

#include "battle/run/MinorController.h"
#include "battle/run/SceneType.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPEvent.h"
#include "pvp/rob/PVPMainView.h"
#include "pvp/rob/PVPResultView.h"

PVPContentCtrl::PVPContentCtrl()
    : page({PopKey::PVP_ROBMAIN, PopKey::PVP_ATKREPORT, PopKey::PVP_DEFREPORT, PopKey::PVP_WEEKAWARD},
           {.life = PageLife::kept}) {
    GameDispatcher::addNotify(PVPEvent::SHOW_PVP_RESULT, {this, &PVPContentCtrl::showResult});
}

// That of a plunder which has made way for another battle, or for another plunder, is news.
void PVPContentCtrl::showResult(Event& event) {
    // The handler keeps its own copy of the record, as it may run after the event is over.
    const Handler<> show{this, [this, record = event.data.get<SCMD1903>()] { result->showResult(record); }};
    MinorController& run = MinorController::getInstance();
    // A result still due while a PVP fight is on belongs to that fight, so the one at hand must be
    // from an earlier one.
    if (!run.isInFight(SceneType::PVP) || PVPController::getInstance().isResultDue())
        return News::getInstance().tell(show, &*result);
    show();
    News::getInstance().waitFor(*result);
    run.exitScene();
}
