// The log that the facade and every adaptor share. Lines before a log function is set are dropped.
// It holds nothing else.
#pragma once

#include "boot/channel/IPlatformSDK.h"

class SDKBase : public IPlatformSDK {
public:
    void setLogFunc(const LogFunction& function) override { logFunc = function; }

protected:
    void baseLog(std::string_view text) const { logFunc(text); }

private:
    LogFunction logFunc;
};
