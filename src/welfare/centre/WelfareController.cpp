/*
 * Turns each welfare reply into model changes, badge counts and notifications. The constructor
 * ties every command number to a free function, and `listen` hands that function the decoded
 * record. A handler that stores something does so before `recount` or a notification, because the
 * count reads the models as they stand and would otherwise send the old numbers. The controller
 * keeps no state of its own. Two notifications run the other way and cause requests: the wish to
 * claim an award, and a new VIP level.
 */
#include "welfare/centre/WelfareController.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/alchemy/LianJiMgr.h"
#include "net/CustomSocket.h"
#include "tips/awards/AwardTip2.h"
#include "welfare/WelfareManager.h"
#include "welfare/box/WelfareBoxManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/gifts/giftRules.h"

namespace {

using namespace WelfareEvent;

constexpr int codeRedeemedText = 250, staminaTakenText = 251, staminaUnitText = 252;

WelfareManager& model() {
    return WelfareManager::getInstance();
}

void recount() {
    model().refreshHDTips();
}

// Call it after the model has changed, since the count at its end reads the model.
void announce(std::string_view change) {
    GameDispatcher::sendNotify(change);
    recount();
}

void add(const SCMD42Activity& activity) {
    model().addHDNotice(activity.a_id.value, activity.b_endTime, activity.e_prepareTime, activity.c_isShow.value == 1,
                        activity.d_isShowTips.value == 1);
}

void claimAward(const Event& request) {
    // Without an int in the event nothing is sent. The answer has the same number, 4001, and comes
    // to `onAwardClaimed`.
    if (const int* id = request.data.find<int>())
        CustomSocket::getInstance().sendMessage(4001, Int16(*id));
}

void onAwards(const SCMD4000& record) {
    // Both lists go in before the single recount, so the badges are counted once, from the whole
    // reply.
    for (const WelfareInfo& award : record.a_normal)
        model().setFixedAward(award.a_id.value, award.b_process.value, award.c_state.value);
    for (const WelfareInfo& award : record.b_charge)
        model().addDynamicAwards(award.a_id.value, award.b_process.value, award.c_state.value);
    recount();
    GameDispatcher::sendNotify(WELFARE_JL_CHANGE);
}

void onAwardClaimed(const WelfareInfo& record) {
    // An id that the model does not know skips this step only; the update below still runs with
    // the reply's own progress and state.
    if (WelfareAwardVo* award = model().getMyAwards(record.a_id.value))
        award->getStatus = AwardState::claimed;
    model().updateMyAward(record.a_id.value, record.b_process.value, record.c_state.value);
    recount();
    GameDispatcher::sendNotify(WELFARE_JL_CHANGE);
}

void onCircle(const SCMD4002& record) {
    model().setFZInfo(record.a_time.value, record.b_turn.value, record.c_ids);
    recount();
}

void onCirclePrize(const SCMD4003& record) {
    model().addFZInfo(record.a_id.value);
    recount();
}

void onTargets(const SCMD4004& record) {
    for (const WelfareInfo& target : record.a)
        model().setWelfareState(target.a_id.value, target.c_state.value);
    announce(WELFARE_SW_CHANGE);
}

void onTargetClaimed(const SCMD4005& record) {
    // An id of 0 or less changes no target and announces nothing.
    if (record.id.value <= 0)
        return;
    model().setWelfareState(record.id.value, AwardState::claimed);
    announce(WELFARE_SW_CHANGE);
}

void onCrystal(const SCMD4006& record) {
    model()._mj_diamond.tell(record.b_num);
    recount();
}

void onCrystalPrize(const SCMD4007& record) {
    model().setMJAward(record.num);
    recount();
}

void onWishTimes(const SCMD4008& record) {
    model().setQFTimes(record.times.value);
    recount();
}

void onWishPrize(const SCMD4009& record) {
    model().setQFAward(record.a_type.value, record.b_id.value, record.c_value);
    recount();
}

void onNewbieCard(const SCMD4010& record) {
    model().setXinShouCard(record.a.value);
    recount();
}

void onCodeRedeemed(const SCMD4011& record) {
    AwardTip2::getInstance().showTip(LanguageConfig::Get(codeRedeemedText), giftRules::rewardLine(record.b_awards));
    recount();
}

void onStaminaGift(const SCMD4012& record) {
    model().setTiliInfo(record.a_is_time.value == 1, record.b_is_take.value == 1);
    recount();
}

void onStaminaTaken(const SCMD4013& record) {
    // Only a tip: no model changes here, so nothing is counted. An amount of 50 reads as "50"
    // followed by the unit text.
    AwardTip2::getInstance().showTip(LanguageConfig::Get(staminaTakenText),
                                     std::to_string(record.a_value) + LanguageConfig::Get(staminaUnitText));
}

// A higher VIP level has more of them.
void askForFreeTries() {
    // No recount here, as the numbers are still the old ones. The answers bring it:
    // `onWishingPrices` and the listener for 2700.
    model().wishPrices.askAnew();
    LianJiMgr::getInstance().lianJiInfo.askAnew();
}

void onWishingCells(const SCMD4014& record) {
    // The list is built anew for each reply and handed over in one call, so an empty reply passes
    // an empty list.
    std::vector<QFCfg> cells;
    for (const SCMD4014Info& cell : record.b_list)
        cells.push_back({cell.a_id.value, cell.b_type.value, cell.c_cfg.value, cell.d_num, cell.f_blick.value});
    model().setQfItems(record.a_type.value, cells);
}

void onWishingPrices(const SCMD4015& record) {
    // `wishPrices` holds one record, and the wishing pool's badge reads it. A record of another
    // type would overwrite the pool's, so it is dropped.
    if (record.a_type.value != wishingRules::poolType)
        return;
    model().wishPrices.tell(record);
    recount();
}

void onWishingResult(const SCMD4016& record) {
    model().setQfResult(record);
}

void onParcels(const SCMD4100& record) {
    // `takeBox(0)` empties the box before the server has answered. A list that is to be left out
    // is dropped whole, or it could bring back parcels that the player has just seen go.
    if (WelfareRequest::getInstance().leavesOutBox())
        return;
    WelfareBoxManager::getInstance().setAward(record.a, CustomSocket::getInstance().answers(4100));
    recount();
}

void onParcelTaken(const SCMD4101& record) {
    WelfareBoxManager::getInstance().takeAward(record.id);
    recount();
}

void onTierBonuses(const SCMD4105& record) {
    model().setCZAwardInfo(record.a_list);
}

void onAllActivities(const SCMD4200& record) {
    // This reply carries the full list, so the old notices go first; an activity that is no longer
    // in it would otherwise stay. 4201 and 4202 change single notices and clear nothing.
    model().removeAllHDNotic();
    for (const SCMD42Activity& activity : record.a_activities)
        add(activity);
    announce(WELFARE_GG_CHANGE);
}

void onActivity(const SCMD42Activity& record) {
    add(record);
    announce(WELFARE_GG_CHANGE);
}

void onActivityRemoved(const SCMD4202& record) {
    model().removeHDNotice(record.a_id.value);
    announce(WELFARE_GG_CHANGE);
}

void onFirstCharge(const SCMD4203& record) {
    model()._is_first_charge = record.is_first.value == 1;
    GameDispatcher::sendNotify(WELFARE_FIRST_CZ_CHANGE);
}

void onMultipliers(const SCMD4210& record) {
    model().updateHdValue(record);
    GameDispatcher::sendNotify(WELFARE_GG_CHANGE);
}

} // namespace

// A reply with an empty body is passed over.
template <class Record>
void WelfareController::listen(int cmd, void (*apply)(const Record&)) {
    // `Record` is deduced from the handler, so the handler's parameter type also decides how the
    // reply is read. The function pointer is captured by copy, because the listener outlives this
    // call.
    _Socket.addCmdListener(cmd, {this, [apply](const Record* record) {
                                     if (record)
                                         apply(*record);
                                 }});
}

WelfareController::WelfareController() {
    listen(4000, onAwards);
    listen(4001, onAwardClaimed);
    listen(4002, onCircle);
    listen(4003, onCirclePrize);
    listen(4004, onTargets);
    listen(4005, onTargetClaimed);
    listen(4006, onCrystal);
    listen(4007, onCrystalPrize);
    listen(4008, onWishTimes);
    listen(4009, onWishPrize);
    listen(4010, onNewbieCard);
    listen(4011, onCodeRedeemed);
    listen(4012, onStaminaGift);
    listen(4013, onStaminaTaken);
    listen(4014, onWishingCells);
    listen(4015, onWishingPrices);
    listen(4016, onWishingResult);
    listen(4100, onParcels);
    listen(4101, onParcelTaken);
    listen(4105, onTierBonuses);
    listen(4200, onAllActivities);
    listen(4201, onActivity);
    listen(4202, onActivityRemoved);
    listen(4203, onFirstCharge);
    listen(4210, onMultipliers);
    // No record is passed on: the count reads the tries from `LianJiMgr` itself.
    _Socket.addCmdListener(2700, {this, [] { recount(); }}); // the alchemy's free tries count too
    GameDispatcher::addNotify(WELFARE_JL_GET, &claimAward);
    GameDispatcher::addNotify(MGEvents::EVENT_VIP_LEV_CHANGE, &askForFreeTries);
}
