#include "core/config/ChannelFolders.h"

#include "core/config/ConfigManager.h"
#include "core/config/PlatformName.h"

int ChannelFolders::PLATFORM_NAME = PlatformName::PLATFORM_ZEMBRAANDROID;

std::string ChannelFolders::getOSName() {
    switch (ConfigManager::OSType) {
    case OS_OTHER:
    case OS_WINDOWS: return "WIN";
    case OS_ANDROID: return "ANDROID";
    case OS_IOS: return "IOS";
    default: return "";
    }
}

std::string ChannelFolders::getOs_PlatformPath(int code) {
    return "OSAssets/" + getOSName() + "/" + PlatformName::folderOf(code) + "/";
}

std::string ChannelFolders::toOSAssetsFilePath(std::string_view path, bool common) {
    return getOs_PlatformPath(common ? PlatformName::DEFAULT_PC_DEBUGGER : PLATFORM_NAME).append(path);
}
