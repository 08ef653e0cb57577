/*
 * Sends the order to advance and files the answers in YLAdvanceMgr: 1555 as the list of slots,
 * followed by a notification, 1556 as prices, 1557 as the last report, with floating text at once.
 * The later success tip reads that report only when its timer fires.
 */
#include "growth/advance/YLAdvanceCtrl.h"

#include "core/color/Color.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "growth/advance/YLAdvanceMgr.h"
#include "growth/advance/YLAdvanceView.h"
#include "heroes/roster/YLCommonEvent.h"
#include "net/CustomSocket.h"
#include "tips/warn.h"

namespace {

constexpr Millis successDelay = 1000;

void showSuccess() {
    // Without a report since the last reset there are no numbers to tell, so nothing is shown.
    if (const std::optional<SCMD1557>& report = YLAdvanceMgr::getInstance().lastReport)
        warn(LanguageConfig::phrase("进阶成功!实际提升{0}次,花费{1}钻石", report->a_times.value, report->b_cost));
}

} // namespace

YLAdvanceCtrl::YLAdvanceCtrl() : page(PopKey::YINGLING_ADVANCE) {
    _Socket.addCmdListener(1555, {this, &YLAdvanceCtrl::onSlots});
    _Socket.addCmdListener(1556,
                           {this, [](const SCMD1556& prices) { YLAdvanceMgr::getInstance().prices.tell(prices); }});
    _Socket.addCmdListener(1557, {this, &YLAdvanceCtrl::onReport});
}

Asked YLAdvanceCtrl::runAdvance(int mercId, int times) {
    const Asked targets = send(1555, CCMD1555{static_cast<unsigned>(mercId), times});
    // A waiting tip still needs the old report, which therefore stays. Otherwise it is dropped, so
    // that the next tip cannot tell an earlier order's numbers.
    if (!successTip.running())
        YLAdvanceMgr::getInstance().lastReport.reset();
    YLAdvanceMgr::getInstance().prices.askAnew(); // this may have been the last free one
    return targets;
}

void YLAdvanceCtrl::announceSuccess() {
    successTip.start(successDelay, {this, [] { showSuccess(); }});
}

void YLAdvanceCtrl::onSlots(const SCMD1555& record) {
    std::vector<int>& slots = YLAdvanceMgr::getInstance()._runArr;
    // A record replaces the whole list, so an empty one leaves no slots, and the listeners are
    // notified all the same.
    slots.clear();
    for (const SCMD1555Info& slot : record.a_list)
        slots.push_back(slot.a_id.value);
    GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_ADVANCE_RUN);
}

void YLAdvanceCtrl::onReport(const SCMD1557& record) {
    YLAdvanceMgr::getInstance().lastReport = record;
    FlutterWordEffect::showWordEff({.txt = LanguageConfig::phrase("提升{0}次", record.a_times.value),
                                    .fontSize = 26,
                                    .color = Color::COLOR_GREEN,
                                    .bold = true,
                                    .delay = 1,
                                    .sy = 450,
                                    .ty = 350,
                                    .alpha = 0});
}
