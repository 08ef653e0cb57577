/*
 * Takes a star-up from the press to the request and tells of its success. `placeOrder` gets the
 * order from `starRules` and passes it to `send`, which puts an open page on hold for the answer.
 */
#include "growth/stars/YLCPCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "growth/stars/YLCPView.h"
#include "heroes/roster/YLStartController.h"
#include "tips/warn.h"

namespace {

constexpr int successText = 81;
constexpr Millis starPatience = 800, successTextDelay = 2600;

} // namespace

YLCPCtrl::YLCPCtrl() : page(PopKey::YINGLING_CP) {
    GameDispatcher::addNotify(YLCommonEvent::MERC_SHOW_CP_EFFECT, {this, &YLCPCtrl::onSuccess});
}

void YLCPCtrl::starUp() {
    placeOrder(starRules::order, {this, &YLCPCtrl::send});
}

void YLCPCtrl::send(const GrowthOrder& order) {
    const Asked asked = YLStartController::getInstance().starUp(order.heroes.front().mercId);
    if (YLCPView* open = page.get())
        open->still.await(asked, starPatience);
}

void YLCPCtrl::onSuccess() {
    // The page reveals the new hero 1700 ms after the same notification, so the text follows that.
    outcome.start(successTextDelay, {this, [] { warn(successText); }});
}
