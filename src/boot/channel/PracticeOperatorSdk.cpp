/*
 * Answers the channel's calls without any operator behind them. Results go through `answer`, which
 * posts them to the event loop, so the caller does not get its callback from inside its own call.
 * A payment asks the player first, then posts the order's id over HTTP, and the reply decides the
 * code of the `Pay` callback.
 */
#include "boot/channel/PracticeOperatorSdk.h"

#include "core/config/ConfigManager.h"
#include "engine/app/NativeAlert.h"
#include "engine/base/numbers.h"
#include "engine/http/url.h"
#include "engine/loop/EventLoop.h"

#include <functional>

void PracticeOperatorSdk::login() {
    // Set before the answer is posted, because `SDKZembraAndroid::onLogin` reads `sessionId()`
    // when the callback arrives.
    session = practiceSession;
    answer({"Login"});
}

void PracticeOperatorSdk::endSession() {
    session.clear();
    answer({"ExitSDK", sessionEnded});
}

void PracticeOperatorSdk::pay(double amount, int, const std::optional<std::string>& orderId) {
    const Order order{.id = orderId.value_or(""), .amount = amount, .payWayName = "practice"};
    NativeAlert::show({.title = "Pay ¥" + numberText(amount),
                       .message = "Practice payment: no money is taken.",
                       .firstButton = "Pay",
                       .secondButton = "Cancel"},
                      {this, [this, order](int button) {
                           // Button 0 is the first one, `Pay`; whatever other index arrives is
                           // answered with `payFailed`.
                           if (button == 0)
                               report(order);
                           else
                               answer({"Pay", payFailed});
                       }});
}

void PracticeOperatorSdk::showUserCenter() {
    NativeAlert::show({.title = "Practice account",
                       .message = "It is the only one here, and needs neither a name nor a password.",
                       .firstButton = "OK"});
}

void PracticeOperatorSdk::report(const Order& order) {
    // Finished requests are dropped at the next report, not from within their own reply handler.
    // The list keeps the running ones at a fixed address meanwhile.
    reports.remove_if(std::not_fn(&HttpRequest::running));
    reports.emplace_back().post(ConfigManager::PayServer + std::string(paymentPath), url::query({{"order", order.id}}),
                                {this, [this, order](HttpReply& reply) {
                                     answer({"Pay", reply.ok() ? success : payFailed, order});
                                 }});
}

void PracticeOperatorSdk::answer(Callback later) {
    EventLoop::getInstance().post({this, [this, later] { callback.send(later); }});
}
