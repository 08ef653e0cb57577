// The client's one way to the distribution channel; it lives for the run and owns the build's adaptor.
// What goes wrong in the channel's code is logged and never reaches the caller.
#pragma once

#include "boot/channel/SDKBase.h"
#include "core/config/ChannelFolders.h"

class PlatformSDK : public SDKBase, public ChannelFolders {
public:
    // On the game dispatcher, with a ChannelAnswer.
    static constexpr std::string_view PLATFORM_UPDATE_CHECK_COMPLETE = "PLATFORM_UPDATE_CHECK_COMPLETE";

    static PlatformSDK& getInstance();

    // The first call decides: the given adaptor, else this build's.
    void createSDK(std::unique_ptr<IPlatformSDK> given = nullptr);

    void setLogFunc(const LogFunction& function) override; // reaches the adaptor only if that exists already
    void initSDK() override;
    void updateVersion() override;
    void login() override;
    void logout() override;
    void pay(std::string_view serverId, double amount, const Arguments& extras) override;
    Payload spicialCall(std::string_view name, const Arguments& arguments = {}) override;
    bool showExitAlert() override;
    void onAppActive() override;
    void onAppDeActive() override;

private:
    PlatformSDK() = default;

    template <class Call>
    void guarded(std::string_view operation, Call call);

    std::unique_ptr<IPlatformSDK> adaptor;
};
