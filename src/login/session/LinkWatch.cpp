/*
 * Turns socket events into the busy indicator and the alert for a lost link. Silence raises the
 * indicator through `onDataHungry`, and an echo, or plain data where the server sends none, lowers
 * it. `showLostAlert` opens the alert, which ends either by a new connection through
 * `dismissAlert` or by the player in `onAlertConfirmed`.
 */
#include "login/session/LinkWatch.h"

#include "core/config/ConfigManager.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/loop/EventLoop.h"
#include "login/session/listening.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"

namespace {

struct AlertTexts {
    int message, button;
};
constexpr AlertTexts linkLost{1126, 1127}, otherDevice{1128, 1129};
constexpr Millis timeOfOwnTries = 60'000; // whoever is away longer may play on another device by now

} // namespace

LinkWatch::LinkWatch() {
    CustomSocket& socket = CustomSocket::getInstance();
    // These two listeners are not switched by `setListening`; outside a wait they do nothing,
    // since `awaitsEcho` is false.
    socket.mainSocket().addEventListener(CustomSingleSocket::SOCKET_DATA, {this, &LinkWatch::onData});
    socket.echoes().heard.add({this, &LinkWatch::onEcho});
}

void LinkWatch::setListening(bool on) {
    setSocketListener(on, CustomSocket::DATA_HUNGRY, {this, &LinkWatch::onDataHungry});
    setSocketListener(on, CustomSocket::CONNECT, {this, &LinkWatch::onConnect});
    // Cleared when switching on and off alike, so that nothing carries over from one session to
    // the next.
    awaitsEcho = loggedInElsewhere = false;
}

void LinkWatch::noteLoginElsewhere() {
    loggedInElsewhere = true;
    // `onAlertConfirmed` reads this flag, and so logs out where it would otherwise connect again.
    CustomSocket::inStrictOrder = true;
}

void LinkWatch::showLostAlert(bool amidSession) {
    const Millis now = EventLoop::getInstance().now();
    // The time is taken when the alert opens, not at each loss. Opened at 10,000 ms, a loss at
    // 65,000 still tries again (55,000 is below 60,000), but one at 75,000 doesn't.
    if (!alertOpen)
        openedAt = now;
    // Stands before the check for an open alert, because a repeated loss has to start another try
    // without a second alert.
    if (amidSession && now - openedAt < timeOfOwnTries)
        CustomSocket::getInstance().tryAgainSoon();
    if (alertOpen)
        return;
    // Reading the flag also clears it, so the other device is named in one alert.
    const AlertTexts texts = std::exchange(loggedInElsewhere, false) ? otherDevice : linkLost;
    alert = Alert::show(LanguageConfig::Get(texts.message), {.modal = amidSession,
                                                             .para = {.OKLabel = LanguageConfig::Get(texts.button)},
                                                             .closeHandler = {this, &LinkWatch::onAlertConfirmed}});
    alertOpen = true;
}

void LinkWatch::dismissAlert() {
    // Lowered before the removal: should that run the close handler, `onAlertConfirmed` finds no
    // open alert and does nothing.
    alertOpen = false;
    if (const Ref<Alert> shown = std::exchange(alert, {}).lock())
        shown->removeAlert("OK");
}

void LinkWatch::onDataHungry() {
    // An indicator already playing may be someone else's; leaving `awaitsEcho` alone keeps an echo
    // from hiding it.
    if (Loading::isPlaying())
        return;
    awaitsEcho = true;
    CustomSocket::getInstance().setCheckMessage();
    Loading::Show();
}

void LinkWatch::onConnect() {
    awaitsEcho = false;
    dismissAlert();
}

// From a server that sends no echoes, data is all that can be waited for.
void LinkWatch::onData() {
    if (!CustomSocket::getInstance().echoes().doesServerEcho())
        onEcho();
}

void LinkWatch::onEcho() {
    // Hides the indicator once, and just when `onDataHungry` has raised it.
    if (std::exchange(awaitsEcho, false))
        Loading::Hide();
}

void LinkWatch::onAlertConfirmed() {
    if (!std::exchange(alertOpen, false))
        return;
    if (CustomSocket::inStrictOrder)
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    else
        CustomSocket::getInstance().start(ConfigManager::ip, ConfigManager::port);
}
