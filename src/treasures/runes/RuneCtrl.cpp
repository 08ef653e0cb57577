#include "treasures/runes/RuneCtrl.h"

#include "core/display/PopKey.h"
#include "net/records/treasures.h"
#include "treasures/runes/RuneCpView.h"
#include "treasures/runes/RuneView.h"
#include "treasures/runes/RuneWearView.h"

RuneCtrl::RuneCtrl() : words(PopKey::RUNE), wearing(PopKey::RUNE_WEAR), composing(PopKey::RUNE_CP) {}

void RuneCtrl::req_get_rune(int itemId, bool autoBuy) {
    send(1245, CCMD1245{itemId, autoBuy ? 1 : 0});
}

void RuneCtrl::put_on(int itemId, int runeCfgId) {
    send(1246, CCMD1246{itemId, runeCfgId});
}

void RuneCtrl::take_off(int itemId, int slotNumber) {
    send(1247, CCMD1246{itemId, slotNumber});
}

void RuneCtrl::disposeViewResource() {
    words.dispose();
    wearing.dispose();
    composing.dispose();
}
