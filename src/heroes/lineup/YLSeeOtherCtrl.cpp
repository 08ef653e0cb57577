/*
 * Sends request 1540 for an account and takes the reply. One that is no longer wanted is dropped
 * before it is stored, so the player looked at before stays in `YLSeeOtherMgr`.
 */
#include "heroes/lineup/YLSeeOtherCtrl.h"

#include "core/display/PopKey.h"
#include "heroes/lineup/YLSeeOtherMgr.h"
#include "heroes/lineup/YLSeeOtherView.h"
#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"

YLSeeOtherCtrl::YLSeeOtherCtrl() : page(PopKey::YINGLING_OTHER_MATE) {
    _Socket.addCmdListener(1540, {this, &YLSeeOtherCtrl::onPlayer});
}

void YLSeeOtherCtrl::seeOtherInfo(int accountId) {
    awaited.ask();
    send(1540, Int32(accountId));
}

void YLSeeOtherCtrl::onPlayer(const SCMD1540& player) {
    if (!awaited.isWanted())
        return;
    YLSeeOtherMgr::getInstance().replaceAll(player);
    // An active page is refreshed here; otherwise `onActive` fills it.
    if (YLSeeOtherView* open = page.get(); open && open->isActive())
        open->refresh();
    ShowContentEvent::send(ContentType::TYPE_YINGLING_OTHER_MATE, PopKey::YINGLING_OTHER_MATE);
}
