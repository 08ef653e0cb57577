/*
 * Translates in both directions: the client's calls go to the `OperatorSdk`, whose answers all
 * come back through `onCallback` and are sorted there by their type. `initSDK` has to run before
 * answers are expected, since it subscribes that method; `updateVersion` calls it itself. Login
 * and logout travel on as events of `channelEvents()`, while payment results are only logged.
 */
#include "boot/channel/SDKZembraAndroid.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/channel/platformEvents.h"
#include "boot/loader/buildSettings.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "engine/base/numbers.h"

void SDKZembraAndroid::initSDK() {
    // Subscribed before `initialise`, so that an answer to that call cannot be missed.
    sdk->callback.add({this, &SDKZembraAndroid::onCallback});
    sdk->initialise({.gameId = buildSettings::channelGameId,
                     .cpId = buildSettings::channelCpId,
                     .serverId = buildSettings::channelServerId});
    baseLog("channel: initialisation asked for");
}

void SDKZembraAndroid::updateVersion() {
    constexpr int noCheckOfItsOwn = -1;
    baseLog("channel: update check");
    initSDK();
    // Completion is announced at once with -1, without waiting for the `InitSDK` callback.
    GameDispatcher::sendNotify(PlatformSDK::PLATFORM_UPDATE_CHECK_COMPLETE, ChannelAnswer{.data = noCheckOfItsOwn});
}

void SDKZembraAndroid::pay(std::string_view serverId, double amount, const Arguments& extras) {
    // Without extras the SDK receives `nullopt`, which it can tell from an order id that is empty.
    const auto payCode = extras.empty() ? std::nullopt : std::optional(extras.front().toText());
    baseLog("channel: pay " + numberText(amount) + " on server " + std::string(serverId) + " for " +
            payCode.value_or(""));
    // The server named by the caller is only logged; the SDK gets the build's `channelServerId`.
    sdk->pay(amount, buildSettings::channelServerId, payCode);
}

Payload SDKZembraAndroid::spicialCall(std::string_view name, const Arguments& arguments) {
    // `pause` arrives before the game resumes: if the SDK has no session by then, the client is
    // told of a logout, otherwise nothing happens.
    if (name == "showCenter")
        sdk->showUserCenter();
    else if (name == "submitExtenData")
        sdk->submitExtendedData(arguments.at(0).toText(), arguments.at(1).toText());
    else if (name == "exitSDK")
        sdk->exit();
    else if (name == "pause" && sdk->sessionId().empty())
        channelEvents().dispatchEventWith(PlatformEventDefine::logout);
    // A name without a branch above, such as the `onStop` sent on leaving, has no effect and gives
    // the same empty result.
    return {};
}

void SDKZembraAndroid::onCallback(const OperatorSdk::Callback& callback) {
    const auto& [type, code, order] = callback;
    baseLog("channel: callback " + type + " with code " + std::to_string(code));
    if (type == "InitSDK") {
        if (code == OperatorSdk::success)
            baseLog("channel: initialised");
    } else if (type == "Login") {
        onLogin(code);
    } else if (type == "ExitSDK") {
        if (code == OperatorSdk::sessionEnded)
            channelEvents().dispatchEventWith(PlatformEventDefine::logout);
    } else if (type == "Pay") {
        onPay(callback);
    } else if (type == "ShowFloatButton") {
        if (code == OperatorSdk::floatButtonShown || code == OperatorSdk::floatButtonHidden)
            baseLog(code == OperatorSdk::floatButtonShown ? "channel: button shown" : "channel: button hidden");
    } else if (type != "Logout") {
        // Reached by types without a branch above; `Logout` alone passes without a line in the
        // log.
        baseLog("channel: callback not handled");
    }
}

void SDKZembraAndroid::onLogin(int code) {
    if (code != OperatorSdk::success)
        return baseLog(code == OperatorSdk::loginPanelLeft ? "channel: login panel left" : "channel: login failed");
    sdk->showFloatButton(2, 30);
    const Text session = sdk->sessionId();
    // Stored before the event is dispatched, so that its listeners already find the new `suid`
    // here.
    AccountInfo::suid = session;
    channelEvents().dispatchEventWith(
        PlatformEventDefine::loginSuccess,
        ChannelAnswer{.data = ChannelLogin{.userName = userName(), .signStr = session, .suid = session}});
    baseLog("channel: login succeeded");
}

// Codes other than `success` and `payFailed` leave no line of their own beyond the one
// `onCallback` has written.
void SDKZembraAndroid::onPay(const OperatorSdk::Callback& callback) {
    const OperatorSdk::Order& order = callback.order;
    if (callback.code == OperatorSdk::success)
        baseLog("channel: order " + order.id + " over " + numberText(order.amount) + " paid by " +
                std::to_string(order.payWay) + ' ' + order.payWayName);
    else if (callback.code == OperatorSdk::payFailed)
        baseLog("channel: payment failed");
}
