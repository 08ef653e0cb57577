#include "login/session/LinkWatch.h"

#include "core/config/ConfigManager.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "login/session/listening.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"

namespace {

struct AlertTexts {
    int message, button;
};
constexpr AlertTexts linkLost{1126, 1127}, otherDevice{1128, 1129};

} // namespace

void LinkWatch::setListening(bool on) {
    setSocketListener(on, CustomSocket::DATA_HUNGRY, {this, &LinkWatch::onDataHungry});
    setSocketListener(on, CustomSocket::CONNECT, {this, &LinkWatch::stopAwaitingEcho});
    stopAwaitingEcho();
    loggedInElsewhere = false;
}

void LinkWatch::noteLoginElsewhere() {
    loggedInElsewhere = true;
    CustomSocket::inStrictOrder = true;
}

void LinkWatch::showLostAlert(bool modal) {
    if (alertOpen)
        return;
    const AlertTexts texts = std::exchange(loggedInElsewhere, false) ? otherDevice : linkLost;
    alert = Alert::show(LanguageConfig::Get(texts.message), {.modal = modal,
                                                             .para = {.OKLabel = LanguageConfig::Get(texts.button)},
                                                             .closeHandler = {this, &LinkWatch::onAlertConfirmed}});
    alertOpen = true;
}

void LinkWatch::dismissAlert() {
    alertOpen = false;
    if (const Ref<Alert> shown = std::exchange(alert, {}).lock())
        shown->removeAlert("OK");
}

void LinkWatch::onDataHungry() {
    if (Loading::isPlaying())
        return;
    setAwaitingEcho(true);
    CustomSocket::getInstance().setCheckMessage();
    Loading::Show();
}

void LinkWatch::setAwaitingEcho(bool on) {
    setSocketListener(on, CustomSocket::ANSWERED, {this, &LinkWatch::onAnswered});
    CustomSingleSocket& link = CustomSocket::getInstance().mainSocket();
    link.removeEventListener(CustomSingleSocket::SOCKET_DATA, {this, &LinkWatch::onOtherData});
    if (on)
        link.addEventListener(CustomSingleSocket::SOCKET_DATA, {this, &LinkWatch::onOtherData});
    renewedSilence.stop();
}

// After any data the echo may have been skipped, and a link that dies now would go unnoticed. From a server that sends
// none, data is all that can be waited for.
void LinkWatch::onOtherData() {
    renewedSilence.start(CustomSocket::hungerTime, {this, &LinkWatch::probeAgain});
}

void LinkWatch::probeAgain() {
    CustomSocket& socket = CustomSocket::getInstance();
    if (Loading::isPlaying() && socket.mainSocket().connected())
        socket.hasEchoed() ? socket.setCheckMessage() : onAnswered();
}

void LinkWatch::onAnswered() {
    stopAwaitingEcho();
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
