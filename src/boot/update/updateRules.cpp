/*
 * Judges the keys of the store's version dictionary one at a time and keeps no state. `isWanted`
 * compares a key with both dictionaries and gives way to a more specific file in the store.
 * `storagePath` then tells where a file goes, and `fraction` turns the counts into progress.
 */
#include "boot/update/updateRules.h"

#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/config/PlatformName.h"
#include "engine/files/files.h"
#include "engine/modules/Modules.h"

namespace {

bool holds(std::string_view text, std::string_view part) {
    return text.find(part) != text.npos;
}

bool isOutranked(const std::string& key, const VersionMgr::Dictionary& store) {
    const std::string channel = ChannelFolders::getOs_PlatformPath(ChannelFolders::PLATFORM_NAME);
    const std::string common = ChannelFolders::getOs_PlatformPath(PlatformName::DEFAULT_PC_DEBUGGER);
    if (store.contains(channel + key) || store.contains(common + key))
        return true;
    if (holds(key, "OSAssets") && !holds(key, channel) && !holds(key, common))
        return true;
    constexpr std::string_view commonFolder = "/common/";
    const auto place = key.find(commonFolder);
    // The part behind the folder is looked up under the channel's path: for "x/common/a.png" that
    // is the channel's path plus "a.png".
    return channel != common && place != key.npos && store.contains(channel + key.substr(place + commonFolder.size()));
}

} // namespace

namespace updateRules {

bool isAcceptable(std::string_view key) {
    return files::isSafeRelativePath(key) && key != ConfigManager::MAX_VER_FILE_NAME &&
           key != ConfigManager::VER_FILE_NAME;
}

bool isWanted(const std::string& key, const VersionMgr::Dictionary& store, const VersionMgr::Dictionary& stored) {
    const bool updatesItself = holds(key, std::string("UpdateLoading") + Modules::extension);
    const bool isUseless = Modules::isModuleFile(key) && !Modules::comeAsFiles();
    const auto known = stored.find(key);
    // `at` throws for an absent key, so `key` must come from `store` itself.
    const bool unchanged = known != stored.end() && known->second == store.at(key);
    return !updatesItself && !isUseless && !unchanged && !isOutranked(key, store);
}

std::string_view storagePath(std::string_view key) {
    const auto place = key.find("/Assets/");
    return place == key.npos ? key : key.substr(place + 1);
}

// The file under way stops one percent short of its share, which comes when it is saved.
double fraction(int saved, int total, double ofCurrentFile) {
    if (total == 0)
        return 1;
    // With 4 files, 1 saved and half of the next one here, the result is 0.25 + 0.24 * 0.5 = 0.37.
    // From 100 files on, a share is no more than the one percent held back, so it counts as 0.
    const double share = total < 100 ? 1.0 / total - 0.01 : 0;
    return static_cast<double>(saved) / total + share * ofCurrentFile;
}

} // namespace updateRules
