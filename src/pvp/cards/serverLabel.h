// How a server is named wherever players of several servers meet.
#pragma once

#include "core/tables/LanguageConfig.h"

#include <string>

constexpr int serverWordText = 1787;

// "27", or "IOS3" for 10003.
inline std::string serverLabel(int serverId) {
    constexpr int firstIosServer = 10'000;
    return serverId >= firstIosServer ? "IOS" + std::to_string(serverId - firstIosServer) : std::to_string(serverId);
}

// The label with the word for a server after it, as rows show it.
inline std::string serverText(int serverId) {
    return serverLabel(serverId) + LanguageConfig::Get(serverWordText);
}
