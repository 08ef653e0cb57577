/*
 * Takes four achievement messages into the proxy and tells the player of a goal reached and a
 * reward paid. `onAll` stores its list without announcing anything, so goals reached earlier do
 * not pop up; `onChanges` and `onClaimed` do announce. A claim is remembered when it is sent and
 * matched against the 2902 record that comes back.
 */
#include "social/achievements/ChengJiuControl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "net/CustomSocket.h"
#include "social/achievements/ChengJiu.h"
#include "social/achievements/ChengJiuProxy.h"
#include "tips/ChengjiuTip.h"
#include "tips/warn.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int rewardOpening = 1249, rewardEnding = 1250;

ChengJiuProxy& model() {
    return ChengJiuProxy::getInstance();
}

// Only an exact hit counts: 10 of 10 is announced, 12 of 10 is not, nor is a level without a table
// row.
void announceIfJustReached(const SCMD2902& record) {
    const ConstVo* level = model().getConstVo(record.a_id.value, record.b_index.value);
    if (!level || record.c_currNum != record.d_totalNum || record.e_state.value == SCMD2902::FINISHED)
        return;
    ChengjiuTip::getInstance().vo = {level->des, level->stone};
    ChengjiuTip::getInstance().showTip();
}

// A claim of {7, 2} counts as paid when achievement 7 comes back at level 3; the sum is then read
// from the row of level 2. Other records leave the claim waiting.
void announceIfPaid(const SCMD2902& next) {
    std::optional<ChengJiuProxy::Claim>& claim = model().currentSelected;
    if (!claim || claim->id != next.a_id.value || claim->level + 1 != next.b_index.value)
        return;
    if (const ConstVo* paid = model().getConstVo(claim->id, claim->level))
        warn(LanguageConfig::Get(rewardOpening) + std::to_string(paid->stone) + LanguageConfig::Get(rewardEnding));
    // Dropped even without a table row, so that a repeat of the record brings no second notice.
    claim.reset();
}

} // namespace

ChengJiuControl::ChengJiuControl() : page(PopKey::ACHIEVEMENT_MAIN_PANEL) {
    _Socket.addCmdListener(2900, {this, &ChengJiuControl::onAll});
    _Socket.addCmdListener(2901, {this, &ChengJiuControl::onChanges});
    _Socket.addCmdListener(2902, {this, &ChengJiuControl::onClaimed});
    _Socket.addCmdListener(2903, {this, &ChengJiuControl::onCount});
}

// The message carries just the id, so the level has to be kept here for the answer.
void ChengJiuControl::requestGetItem(int id, int level) {
    model().currentSelected = {id, level};
    send(2902, Int8(id));
}

void ChengJiuControl::onAll(const SCMD2900& record) {
    model().totalCount = record.a_totalCount.value;
    model().currCount = record.b_currCount.value;
    model().addList(record.c_list);
    WelfareManager::getInstance().refreshHDTips();
}

void ChengJiuControl::onChanges(const SCMD2901& record) {
    model().currCount = record.a_currCount.value;
    model().updateList(record.b_list);
    WelfareManager::getInstance().refreshHDTips();
    for (const SCMD2902& changed : record.b_list)
        announceIfJustReached(changed);
}

void ChengJiuControl::onClaimed(const SCMD2902& next) {
    announceIfPaid(next);
    model().updateItem(next);
    WelfareManager::getInstance().refreshHDTips();
    announceIfJustReached(next);
}

void ChengJiuControl::onCount(const SCMD2903& record) {
    model().currCount = record.a_currCount.value;
    GameDispatcher::sendNotify(ChengJiuMessage::chengJiuUpdateCount);
}
