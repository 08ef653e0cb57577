/*
 * Holds the number of claimable prizes and picks the race tab to open first. `request4601` asks
 * for the number, and the listener set in the constructor stores the reply and announces it.
 */
#include "races/rankings/ChongBangCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "net/CustomSocket.h"
#include "net/records/rankingRaces.h"
#include "welfare/activityRules.h"

namespace {

// The order is the priority: with 75 and 76 both open, 75 wins because it is tried first.
constexpr struct {
    int activity, firstTab;
} races[] = {{43, PopKey::CHONG_BANG_LV},
             {75, PopKey::CHONG_BANG_LD},
             {76, PopKey::CHONG_BANG_YL},
             {74, PopKey::CHONG_BANG_ZL},
             {77, PopKey::CHONG_BANG_GH}};

} // namespace

ChongBangCtrl::ChongBangCtrl() {
    _Socket.addCmdListener(4601, {this, &ChongBangCtrl::onPrizeCount});
}

int ChongBangCtrl::getDefaultPopKey() {
    for (const auto& race : races)
        if (activityRules::isActivityOpenById(race.activity))
            return race.firstTab;
    return 0;
}

void ChongBangCtrl::request4601() {
    _Socket.sendMessage(4601, CCMD4601{});
}

void ChongBangCtrl::onPrizeCount(const SCMD4601& reply) {
    PrizedNum = reply.a_prizedNum.value;
    GameDispatcher::sendNotify(PRIZED_NUM_CHANGE);
}
