// The adaptor of channel 26: it turns the client's calls into those of the operator's SDK, which it owns,
// and that SDK's callbacks into the client's events. It keeps no state of its own.
#pragma once

#include "boot/channel/OperatorSdk.h"
#include "boot/channel/SDKBase.h"
#include "core/fields/Text.h"

class SDKZembraAndroid : public SDKBase {
public:
    explicit SDKZembraAndroid(std::unique_ptr<OperatorSdk> sdk) : sdk(std::move(sdk)) {}

    void initSDK() override;
    void updateVersion() override;
    void login() override { sdk->login(); }
    void logout() override { sdk->endSession(); }
    void pay(std::string_view serverId, double amount, const Arguments& extras) override;
    Payload spicialCall(std::string_view name, const Arguments& arguments) override;
    bool showExitAlert() override { return false; }
    void onAppActive() override {}
    void onAppDeActive() override {}

private:
    virtual Text userName() const { return {}; } // this operator knows its players by their session alone

    void onCallback(const OperatorSdk::Callback& callback);
    void onLogin(int code);
    void onPay(const OperatorSdk::Callback& callback);

    std::unique_ptr<OperatorSdk> sdk;
};
