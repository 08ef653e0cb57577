#include "emblems/emblems/EmblemCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "emblems/emblems/EmblemInstance.h"
#include "net/CustomSocket.h"

EmblemCtrl::EmblemCtrl() {
    _Socket.addCmdListener(1222, {this, &EmblemCtrl::handle1222});
}

void EmblemCtrl::do_qh(int id) {
    _Socket.sendMessage(1221, Int32(id));
}

void EmblemCtrl::do_advance(int id, bool is_protect, bool is_autoBuy) {
    _Socket.sendMessage(1222, CCMD1222{id, is_protect ? 1 : 0, is_autoBuy ? 1 : 0});
}

void EmblemCtrl::do_upstar(int id, bool isAutoBuy) {
    _Socket.sendMessage(1224, CCMD1224{id, isAutoBuy ? 1 : 0});
}

void EmblemCtrl::handle1222(const SCMD1222& record) {
    GameDispatcher::sendNotify(EmblemInstance::EMBLEM_ITEM_ADVANCE_RESULT, record.is_success.value == 1);
}
