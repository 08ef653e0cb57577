/*
 * Sends hunts and feedings to the server, passes the answers about hunts on to `FairyMgr`, and
 * opens the preview. The controller keeps no results itself.
 */
#include "treasures/fairies/FairyCtrl.h"

#include "net/CustomSocket.h"
#include "pages/ShowContentEvent.h"
#include "treasures/cards/FairyChangeView.h"
#include "treasures/fairies/FairyGetView.h"
#include "treasures/fairies/FairyMgr.h"
#include "treasures/fairies/FairyPreviewView.h"
#include "treasures/fairies/FairyUpView.h"
#include "treasures/fairies/FairyWearView.h"

namespace {

void onBoard(const SCMD4500& board) {
    FairyMgr::getInstance()._endPos.tell(board.a_pos.value);
}

void onHunts(const SCMD4501& hunts) {
    FairyMgr::getInstance().setResultArr(hunts.a_list);
}

} // namespace

FairyCtrl::FairyCtrl()
    : board(PopKey::UI_FAIRY_GET), wearing(PopKey::UI_FAIRY_WEAR), feeding(PopKey::UI_FAIRY_UPLV),
      shop(PopKey::UI_FAIRY_CHANGE), preview(PopKey::UI_FAIRY_PREVIEW) {
    _Socket.addCmdListener(4500, &onBoard);
    _Socket.addCmdListener(4501, &onHunts);
}

void FairyCtrl::run(int type, int times) {
    send(4501, CCMD4501{type, times});
    // A hunt makes the known end position outdated; `onBoard` tells the new one.
    FairyMgr::getInstance()._endPos.askAnew();
}

void FairyCtrl::eat(int id, const std::vector<int>& arr) {
    send(4502, CCMD4502{id, arr});
}

// The item is stored before the page is asked for, so that it is there when the page opens. Null
// opens nothing and leaves the stored item alone.
void FairyCtrl::showPreview(ItemRef item) {
    if (!item)
        return;
    FairyMgr::getInstance()._previewItem = std::move(item);
    ShowContentEvent::send(ContentType::TYPE_FAIRY_PREVIEW, PopKey::UI_FAIRY_PREVIEW);
}

// The preview takes an item, so a kind that nobody owns gets a temporary one at level 1. Shared
// ownership keeps it alive after this call.
void FairyCtrl::showPreviewOfKind(int cfgId) {
    ItemBase fresh;
    fresh.cfg_id = cfgId;
    fresh.strong = 1;
    showPreview(std::make_shared<const ItemBase>(fresh));
}
