// What the client asks of a distribution channel. Each build has one adaptor, which the facade `PlatformSDK` owns.
// Results come later, as the events of platformEvents.h.
#pragma once

#include "engine/base/EventDispatcher.h"

#include <vector>

class IPlatformSDK : public EventDispatcher {
public:
    using Arguments = std::vector<Payload>;
    using LogFunction = Handler<std::string_view>;

    virtual void setLogFunc(const LogFunction& function) = 0;
    virtual void initSDK() = 0;
    virtual void updateVersion() = 0; // the channel's own update check
    virtual void login() = 0;
    virtual void logout() = 0;
    virtual void pay(std::string_view serverId, double amount, const Arguments& extras) = 0;

    // An extra call by name. One that the channel does not know does nothing.
    virtual Payload spicialCall(std::string_view name, const Arguments& arguments) = 0;

    virtual bool showExitAlert() = 0; // true when the channel shows its own exit panel
    virtual void onAppActive() = 0;
    virtual void onAppDeActive() = 0;
};
