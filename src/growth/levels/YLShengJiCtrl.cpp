/*
 * Joins the two pages to the requests and their outcomes. A tab notification sets the shared type
 * and shows a page; the page's button comes back as levelUp, breakThrough or levelUpPlainly, which
 * place an order with a matching send method. When the heroes are reported as consumed, a level-up
 * that still owes its outcome starts a timer, and only then is the result read and told. The
 * timers belong to the controller, not to the pages.
 */
#include "growth/levels/YLShengJiCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "growth/levels/YLSJTips.h"
#include "growth/levels/YLShengJiView.h"
#include "growth/levels/YLTuPoView.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartController.h"
#include "tips/warn.h"

namespace {

constexpr Millis patience = 1000, outcomeDelay = 1500;
constexpr int beforeMissingText = 53, afterMissingText = 54, brokenThroughText = 73;

// Gives a function, not a finished order, so that each call reads the selection as it stands at
// that moment.
std::function<GrowthOrder()> orderOf(GrowthOrder (*rule)(const Feeding&), int type) {
    return [rule, type] { return rule(feedingRules::chosen(type)); };
}

// The first hero is the one that grows, as orderFor puts it; the rest are consumed. The order must
// hold at least that first hero.
std::vector<MercBaseInfo> foodOf(const GrowthOrder& order) {
    return {order.heroes.begin() + 1, order.heroes.end()};
}

} // namespace

YLShengJiCtrl::YLShengJiCtrl()
    : levelPage(PopKey::YINGLING_SHENGJI, {.answersTab = false}),
      breakthroughPage(PopKey::YINGLING_TUPO, {.answersTab = false}) {
    const auto answerTab = [this](int key, int type, PageSlotBase& page) {
        GameDispatcher::addNotify(MGUIEvent::getUIEvent(key), {this, [type, &page] {
                                                                   // Set before the page shows, because its refresh
                                                                   // reads the type to decide what to draw.
                                                                   YLShengJiMrg::getInstance().TYPE = type;
                                                                   page.show();
                                                               }});
    };
    answerTab(PopKey::YINGLING_SHENGJI, YLShengJiMrg::LEVEL_UP, levelPage);
    answerTab(PopKey::YINGLING_TUPO, YLShengJiMrg::BREAKTHROUGH, breakthroughPage);
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_SHENGJI_TIP, {&tip, &WindowSlotBase::open});
    GameDispatcher::addNotify(YLCommonEvent::MERC_XISHENG_CLEAR, {this, &YLShengJiCtrl::onFed});
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_TP_EFFECT, {this, &YLShengJiCtrl::onBrokenThrough});
}

void YLShengJiCtrl::levelUp() {
    // Feeding empties the selection, so a second tap before the outcome would otherwise be
    // answered with the refusal for missing food.
    if (levelOutcome.running() && feedingRules::chosen(YLShengJiMrg::LEVEL_UP).food.empty())
        return; // a hasty tap: what has been fed is still to be told
    placeOrder(orderOf(feedingRules::levelUp, YLShengJiMrg::LEVEL_UP), {this, &YLShengJiCtrl::sendLevelUp});
}

void YLShengJiCtrl::levelUpPlainly() {
    placeOrder(orderOf(feedingRules::plainLevelUp, YLShengJiMrg::LEVEL_UP), {this, &YLShengJiCtrl::sendPlainLevelUp});
}

void YLShengJiCtrl::breakThrough() {
    placeOrder(orderOf(feedingRules::breakthrough, YLShengJiMrg::BREAKTHROUGH),
               {this, &YLShengJiCtrl::sendBreakthrough});
}

void YLShengJiCtrl::disposeViewResource() {
    levelPage.dispose();
    breakthroughPage.dispose();
    tip.dispose();
}

void YLShengJiCtrl::sendLevelUp(const GrowthOrder& order) {
    YLStartController::getInstance().levelUp(order.heroes.front().mercId, foodOf(order));
    // Reset so that the timer can't tell the result of an earlier level-up if no new one arrives.
    YLShengJiMrg::getInstance().SJ_RESULT = 0;
    owesLevelOutcome = true;
    if (FeedingPage* page = levelPage.get())
        page->still.busy.showAfter(patience);
}

void YLShengJiCtrl::sendPlainLevelUp(const GrowthOrder& order) {
    YLStartController::getInstance().levelUp(order.heroes.front().mercId, foodOf(order));
    // Withdraws the claim to an outcome, so the report of consumed heroes starts no timer. The
    // busy sign gets a delay of 0 here, against 1000 ms on the level page.
    owesLevelOutcome = false;
    if (FeedingPage* page = breakthroughPage.get())
        page->still.busy.showAfter(0);
}

void YLShengJiCtrl::sendBreakthrough(const GrowthOrder& order) {
    const Asked asked = YLStartController::getInstance().breakThrough(order.heroes.front().mercId, foodOf(order));
    if (FeedingPage* page = breakthroughPage.get())
        page->still.await(asked, patience);
}

void YLShengJiCtrl::onFed() {
    // The claim is cleared as it is read: a second report without a new order tells nothing. The
    // 1500 ms outlast the page's 700 ms effect, which starts on the same notification.
    if (std::exchange(owesLevelOutcome, false))
        levelOutcome.start(outcomeDelay, {this, &YLShengJiCtrl::tellLevelOutcome});
}

void YLShengJiCtrl::onBrokenThrough() {
    breakthroughOutcome.start(outcomeDelay, {this, [] { warn(brokenThroughText); }});
}

// The record of a gained level may come before the reply or after it.
void YLShengJiCtrl::tellLevelOutcome() {
    // LEVEL_GAINED opens the window and is checked first. Any other positive result is a number to
    // name, so 120 is set between the two texts; zero or less stays silent.
    const int result = YLShengJiMrg::getInstance().SJ_RESULT;
    if (result == YLShengJiMrg::LEVEL_GAINED)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_SHENGJI_TIP);
    else if (result > 0)
        warn(LanguageConfig::Get(beforeMissingText) + std::to_string(result) + LanguageConfig::Get(afterMissingText));
}
