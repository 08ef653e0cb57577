// The channel of this build, and the folders in which a system or a channel has its own version of an asset.
// The channel facade of start-up inherits these; the file loader needs them before it.
#pragma once

#include <string>

struct ChannelFolders {
    static int PLATFORM_NAME; // a code of PlatformName; only tests change it

    static std::string getOSName();                  // "WIN", "ANDROID" or "IOS"; empty before the system is known
    static std::string getOs_PlatformPath(int code); // "OSAssets/ANDROID/common/"
    static std::string toOSAssetsFilePath(std::string_view path, bool common = false);
};
