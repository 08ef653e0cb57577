/*
 * Keeps what the server has sent and announces each change on the model. The first record of free
 * timers also starts a tick of one second, which counts the free summons that are ready and passes
 * a changed number on to the badges. Both maps go by the type of summon, and a type that was never
 * received reads as 0.
 */
#include "summon/draw/YLZhaoHuanManager.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/stage/Global.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimerManage.h"
#include "engine/base/findIn.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"

#include <algorithm>

namespace {

constexpr Millis tickInterval = 1000;

void showBadges(int count) {
    GameDispatcher::sendNotify(
        MainStatusEvent::MAIN_TAB_MSG_CHANGE,
        TabCount{.type = ContentType::TYPE_5, .key = PopKey::YINGLING_ZHAOHUAN_FREE, .msgNum = count});
    Global::IsShowMenuTip_ZH = count > 0;
    // This mark is shared with another flag, so it stays on at a count of 0 while
    // `IsShowMenuTip_SYS` is set.
    GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                               ButtonMark{.type = ContentType::TYPE_5, .show = Global::IsShowMenuTip_SYS || count > 0});
}

} // namespace

void YLZhaoHuanManager::setZHResultCmd(const SCMD1514& record) {
    result = record;
    dispatchEventWith(RESULT_CHANGE);
}

bool YLZhaoHuanManager::IsLastCallFree() const {
    const MercZhaoHuanCfgVo* last = YLStartManager::getInstance().currentZhaoHuanVo;
    return last && last->freeStartTime > 0;
}

void YLZhaoHuanManager::SetLucky(int current, int max) {
    luck = current;
    fullLuck = max;
    dispatchEventWith(LUCK_CHANGE);
}

int YLZhaoHuanManager::GetRemainTime(int type) const {
    return valueIn(dueTimes, type);
}

int YLZhaoHuanManager::freeLeft(int type) const {
    return valueIn(freeSummons, type);
}

bool YLZhaoHuanManager::isDue(int type) const {
    // Both sides are server times in seconds: a summon due at 1000 is not ready at 999 but is at
    // 1000. A type without a timer reads as 0 and so counts as due.
    return GetRemainTime(type) <= TimeMgr::getInstance().serverTimeSec();
}

void YLZhaoHuanManager::SetRemainTime(const SCMD1526& record) {
    for (const SCMD1526Info& entry : record.a_List)
        dueTimes[entry.a_Id.value] = entry.b_RemainSeconds.value;
    dispatchEventWith(FREE_REMAIN_CHANGE);
    TimerManage::getInstance().Add(tickInterval, {this, &YLZhaoHuanManager::OnMinusRemain});
}

void YLZhaoHuanManager::setZhaoHuanFreeList(const SCMD1528& record) {
    for (const SCMD1528Info& entry : record.a_arr)
        freeSummons[entry.a_type.value] = entry.b_times.value;
    dispatchEventWith(FREE_LIST_CHANGE);
}

std::vector<double> YLZhaoHuanManager::nextFreeSummons() const {
    std::vector<double> times;
    for (const MercZhaoHuanCfgVo* kind : YLStartManager::getInstance().getZhVoArray(true))
        times.push_back(GetRemainTime(kind->type));
    return times;
}

// It runs every second on every page, so it builds no list.
int YLZhaoHuanManager::countReady() const {
    // Going through the received timers leaves out the kinds that have none, which `isDue` alone
    // would let through. A kind with 0 summons left is not counted either.
    return static_cast<int>(std::ranges::count_if(dueTimes, [this](const auto& entry) {
        const MercZhaoHuanCfgVo* kind = YLStartManager::getInstance().getZhVo(entry.first);
        return kind && kind->freeStartTime > 0 && isDue(kind->type) && freeLeft(kind->type) != 0;
    }));
}

void YLZhaoHuanManager::OnMinusRemain() {
    if (IsNotifyRemainChg)
        dispatchEventWith(FREE_REMAIN_CHANGE);
    // The badges hear of a count only when it differs from the last: 2 after 2 sends nothing, 1
    // after 2 does. The start value of -1 lets even a first count of 0 through.
    if (const int count = countReady(); std::exchange<int>(badgeCount, count) != count)
        showBadges(count);
}
