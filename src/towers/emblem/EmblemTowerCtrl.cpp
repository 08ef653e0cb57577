/*
 * Ties the server's messages to the model behind `emblemTower()`. The constructor registers the
 * listeners that store the floor, the points and the champions' slots there. The requests read the
 * same model before they act, and so rest on what the server told last.
 */
#include "towers/emblem/EmblemTowerCtrl.h"

#include "battle/run/MinorController.h"
#include "battle/run/fightChecks.h"
#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"
#include "towers/emblem/HZCopyMgr.h"
#include "towers/emblem/HZCopyView.h"
#include "towers/emblem/LeiZhuRewardView.h"
#include "towers/emblem/championRules.h"
#include "towers/resetQuestion.h"
#include "treasures/cards/FairyChangeView.h"

namespace {

constexpr int freeResetText = 514, firstFloorText = 515, noFloorText = 516, ownSlotText = 1873;
constexpr int firstFloor = 1;

} // namespace

EmblemTowerCtrl::EmblemTowerCtrl() : page(PopKey::HZ_COPY), shop(PopKey::HZ_COPY_JIFEN), champions() {
    _Socket.addCmdListener(2800, {this, &EmblemTowerCtrl::onState});
    _Socket.addCmdListener(
        2801, {this, [](const SCMD2801& points) { emblemTower().setCurTowerIntegral(points.a_integral); }});
    _Socket.addCmdListener(2804, {&emblemTower(), &HZCopyMgr::updateLeiZhu});
    _Socket.addCmdListener(2806, {&emblemTower(), &HZCopyMgr::setLeiZhuArr});
}

// Needs a row with exactly the current id. Where the page falls back to the nearest lower floor,
// this warns instead of starting that floor's fight.
void EmblemTowerCtrl::requestFight() {
    if (const HZCopyVo* floor = emblemTower().curHZCopyVo())
        MinorController::getInstance().switchScene(floor->scendId);
    else
        warn(noFloorText);
}

// Reads the floor and the free resets without a check, so both must be known before the call; the
// page ties its reset button to the same two conditions.
void EmblemTowerCtrl::requestReset() {
    const HZCopyVo& floor = *emblemTower().freshCopyVo();
    if (floor.id == firstFloor)
        return warn(firstFloorText);
    if (*emblemTower().freeRestTimes == 0)
        return askForPaidReset(floor.resetCost, {this, &EmblemTowerCtrl::sendReset});
    sendReset();
    warn(freeResetText);
}

void EmblemTowerCtrl::toFightWithLeiZhu() {
    const SCMD2804* slot = championRules::slotInReach();
    if (!slot)
        return;
    if (slot->e_accountId.value == AccountInfo::id)
        warn(ownSlotText);
    else if (hasTeamOrWarns())
        MinorController::getInstance().askForFight(2805, {}, {2804, 2806});
}

void EmblemTowerCtrl::sendReset() {
    // The count is asked for after the reset goes out, so that the answer can take the reset into
    // account.
    send(2803, Int8(0));
    emblemTower().freeRestTimes.askAnew();
}

void EmblemTowerCtrl::onState(const SCMD2800& state) {
    // The floor is stored before the free resets are told: the page redraws on `HZRESETS_CHANGE`
    // and reads the floor then.
    emblemTower().setCurTowerId(state.a_towerId);
    emblemTower().vipRestTimes = state.c_vipRest.value;
    emblemTower().freeRestTimes.tell(state.b_freeRest.value);
}
