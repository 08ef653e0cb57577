#include "core/files/GetPath.h"

#include "core/config/ConfigManager.h"
#include "engine/files/files.h"

namespace {

std::string below(std::string folder, std::string_view path) {
    if (!path.empty() && !files::isSafeRelativePath(path))
        throw FileError("refused path: " + std::string(path));
    return folder.append(path);
}

} // namespace

std::string GetPath::truePath(std::string_view path) {
    const std::string updated = nativePath(path);
    return files::exists(updated) ? updated : below(ConfigManager::APP_INSTAL_DIR(), path);
}

std::string GetPath::nativePath(std::string_view path) {
    return below(ConfigManager::RUN_TIME_HOME_DIR(), path);
}

std::string GetPath::SDCardPath(std::string_view path) {
    return below(ConfigManager::EXTERNAL_SD_CARD(), path);
}

std::string GetPath::relativelyPath(std::string_view path) {
    const auto start = path.find("Assets");
    return std::string(start == path.npos ? path : path.substr(start));
}
