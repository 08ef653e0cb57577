#include "boot/channel/PlatformSDK.h"

#include "boot/channel/PracticeWebPayAdaptor.h"
#include "core/config/PlatformName.h"
#include "engine/base/singleton.h"

#include <stdexcept>

namespace {

std::unique_ptr<IPlatformSDK> adaptorOfThisBuild() {
    if (ChannelFolders::PLATFORM_NAME == PlatformName::PLATFORM_DOVREL)
        return std::make_unique<PracticeWebPayAdaptor>();
    return std::make_unique<SDKZembraAndroid>(std::make_unique<PracticeOperatorSdk>());
}

} // namespace

PlatformSDK& PlatformSDK::getInstance() {
    static auto& instance = forever(new PlatformSDK);
    return instance;
}

void PlatformSDK::createSDK(std::unique_ptr<IPlatformSDK> given) {
    if (!adaptor)
        adaptor = given ? std::move(given) : adaptorOfThisBuild();
}

void PlatformSDK::setLogFunc(const LogFunction& function) {
    SDKBase::setLogFunc(function);
    if (adaptor)
        adaptor->setLogFunc(function);
}

template <class Call>
void PlatformSDK::guarded(std::string_view operation, Call call) {
    try {
        if (!adaptor)
            throw std::logic_error("the channel's adaptor has not been created");
        call();
    } catch (const std::exception& error) {
        baseLog(std::string(error.what()) + "\nin PlatformSDK::" + std::string(operation));
    }
}

void PlatformSDK::initSDK() {
    guarded("initSDK", [&] { adaptor->initSDK(); });
}

void PlatformSDK::updateVersion() {
    guarded("updateVersion", [&] { adaptor->updateVersion(); });
}

void PlatformSDK::login() {
    guarded("login", [&] { adaptor->login(); });
}

void PlatformSDK::logout() {
    guarded("logout", [&] { adaptor->logout(); });
}

void PlatformSDK::pay(std::string_view serverId, double amount, const Arguments& extras) {
    guarded("pay", [&] { adaptor->pay(serverId, amount, extras); });
}

Payload PlatformSDK::spicialCall(std::string_view name, const Arguments& arguments) {
    Payload answer;
    guarded("spicialCall", [&] { answer = adaptor->spicialCall(name, arguments); });
    return answer;
}

bool PlatformSDK::showExitAlert() {
    return adaptor && adaptor->showExitAlert();
}

void PlatformSDK::onAppActive() {
    if (adaptor)
        adaptor->onAppActive();
}

void PlatformSDK::onAppDeActive() {
    if (adaptor)
        adaptor->onAppDeActive();
}
