/*
 * Passes the server's records to VocationAwakeMgr and the pages' wishes to the server. Sending
 * changes nothing locally; the model moves only when a record arrives. Record 1561 replaces the
 * whole list, 1560 one hero's state, and 1559 just his active branch.
 */
#include "treasures/awakening/VocationAwakeCtr.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"
#include "treasures/awakening/VocationAwakeMgr.h"
#include "treasures/awakening/VocationAwakePreview.h"
#include "treasures/awakening/VocationAwakeView.h"

namespace {

constexpr int awakeningGate = 26;
constexpr int activatedText = 1863;

void onActivated(const SCMD1559& record) {
    warn(activatedText);
    VocationAwakeMgr::getInstance().updateCurrentAwake(record.a_merId.value, record.b_awakeId.value);
}

void onList(const SCMD1561& record) {
    // Stored before the notification, so that listeners read the new list.
    VocationAwakeMgr::getInstance().vocationsInfo = record;
    GameDispatcher::sendNotify(VocationAwakeMgr::UPDATE_CURRENT_SELECT);
}

} // namespace

VocationAwakeCtr::VocationAwakeCtr()
    : page(PopKey::VOCATION_AWAKE, {.answersTab = false}), preview(PopKey::VOCATION_AWAKE_PREVIEW) {
    // The event leads to openPage and not straight to the page, so that the gate is checked first.
    // The preview has no such check here.
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::VOCATION_AWAKE), {this, &VocationAwakeCtr::openPage});
    _Socket.addCmdListener(1559, &onActivated);
    _Socket.addCmdListener(1560, {&VocationAwakeMgr::getInstance(), &VocationAwakeMgr::addOrUpdateVocation});
    _Socket.addCmdListener(1561, &onList);
}

void VocationAwakeCtr::openPage() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(awakeningGate))
        page.show();
}

void VocationAwakeCtr::toActive(int merId, int awakeId) {
    send(1559, CCMD1559{merId, awakeId});
}

void VocationAwakeCtr::toUpdate(int merId, int awakeId, int skillId) {
    send(1560, CCMD1560{merId, awakeId, skillId});
}

void VocationAwakeCtr::toRest(int merId) {
    send(1565, CCMD1565{merId});
}
