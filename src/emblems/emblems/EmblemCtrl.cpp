/*
 * Ties the emblem pages to the server's push 1222 and to the UI event of the set bonus window. An
 * advance leaves through do_advance(), and its outcome returns through onAdvanced() as a
 * notification, so the page is not called from here.
 */
#include "emblems/emblems/EmblemCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "emblems/emblems/EmblemAdvanceView.h"
#include "emblems/emblems/EmblemStrongView.h"
#include "emblems/emblems/EmblemTransView.h"
#include "emblems/emblems/EmblemUpstarView.h"
#include "emblems/emblems/EmblemWearView.h"
#include "emblems/setBonus/SetBonusPopup.h"
#include "net/CustomSocket.h"

EmblemCtrl::EmblemCtrl()
    : wearPage(PopKey::UI_EMBLEM), strongPage(PopKey::UI_EMBLEM_STRONG), advancePage(PopKey::UI_EMBLEM_ADVANCE),
      upstarPage(PopKey::UI_EMBLEM_UPSTAR), transPage(PopKey::UI_EMBLEM_TRANS), popup(0) {
    _Socket.addCmdListener(1222, {this, &EmblemCtrl::onAdvanced});
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_EMBLEM_STRONG_POP), {this, &EmblemCtrl::showSetBonus});
}

void EmblemCtrl::disposeViewResource() {
    wearPage.dispose();
    strongPage.dispose();
    advancePage.dispose();
    upstarPage.dispose();
    transPage.dispose();
}

// onAdvanced() passes on the outcome without an id, so the emblem's id is kept in workedOn, where
// EmblemAdvanceView::showResult() looks for it.
void EmblemCtrl::do_advance(int id, bool is_protect, bool is_autoBuy) {
    const auto noteEmblem = [id] { EmblemMgr::getInstance().workedOn = id; };
    send(1222, CCMD1222{id, is_protect ? 1 : 0, is_autoBuy ? 1 : 0}).then({this, noteEmblem});
}

void EmblemCtrl::onAdvanced(const SCMD1222& record) {
    // The listener reads the payload as a bool, so it must stay one.
    GameDispatcher::sendNotify(EmblemInstance::EMBLEM_ITEM_ADVANCE_RESULT, record.is_success.value == 1);
}

void EmblemCtrl::showSetBonus(Event& event) {
    const auto [level, num] = event.data.get<SetBonusProgress>();
    popup->showTip(num, level);
}
