#include "core/config/ChannelFolders.h"

#include "core/config/ConfigManager.h"
#include "core/config/PlatformName.h"
#include "engine/base/numbers.h"

#include <cstdlib>

namespace {

// A desktop can pose as another channel.
int channelOfThisRun() {
    const char* variable = std::getenv("CORVALLIN_CHANNEL");
    const int posed = variable ? toInt32(parseNumber(variable)) : 0;
    return posed > 0 ? posed : PlatformName::PLATFORM_ZEMBRAANDROID;
}

} // namespace

int ChannelFolders::PLATFORM_NAME = channelOfThisRun();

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
