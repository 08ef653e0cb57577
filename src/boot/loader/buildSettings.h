// What this build was configured with (cmake/Settings.cmake). The values stay with the loader, not in config.xml,
// which is downloaded and logged.
#pragma once

#include <string_view>

namespace buildSettings {

constexpr std::string_view displayName = "Corvallin";
extern const std::string_view appId, appVersion;

extern const int channelGameId, channelCpId, channelServerId;
extern const std::string_view fallbackSign; // never logged

extern const std::string_view storeLink, sharePicture; // posted with a shared hero
extern const std::string_view invitePicture;           // posted with the store link and an invite code

} // namespace buildSettings
