// How the channel's adaptor reports to the client: the event names, their record, and the dispatcher of the two
// that concern the account. That dispatcher lives for the run and is also reached through `GameLoader`.
#pragma once

#include "core/fields/Text.h"
#include "engine/base/EventDispatcher.h"

#include <optional>

namespace PlatformEventDefine {

// On `channelEvents()`.
constexpr std::string_view loginSuccess = "platFormLoginSuccess"; // a ChannelAnswer whose data is a ChannelLogin
constexpr std::string_view logout = "platFormLogout";

// On the game dispatcher, from the adaptors of other channels.
constexpr std::string_view netWorkError = "platFormNetWorkError";
constexpr std::string_view programError = "platFormProgramError";

} // namespace PlatformEventDefine

struct ChannelAnswer {
    std::optional<int> code;
    Payload data;
};

struct ChannelLogin {
    Text userName;
    int timestamp = 0;
    Text signStr, suid;
    int bindphone = 0;
    Text mac;
};

EventDispatcher& channelEvents();
