/*
 * Answers questions about a pack from a sorted set of its paths, filled at construction. A picture
 * whose description file is also in the set belongs to an atlas, and one without is loose, so the
 * two lookups divide the same matches between them.
 */
#include "PackIndex.h"

#include "core/assets/GAssetsMgr.h"
#include "core/assets/assetFiles.h"
#include "core/config/ConfigManager.h"
#include "engine/files/files.h"

namespace {

bool isPicture(const std::string& path) {
    return path.ends_with(".png") || path.ends_with(".jpg") || path.ends_with(assetFiles::COMPRESSED_TEXTURE_ENDING);
}

} // namespace

PackIndex::PackIndex(const std::string& packFolder) {
    // The folder must end with a slash: cutting the 6 characters of "/pack/" leaves "Assets/...".
    for (const std::string& path : files::listTree(packFolder + "Assets"))
        paths.insert(path.substr(packFolder.size()));
}

std::vector<std::string> PackIndex::layouts() const {
    constexpr std::string_view folder = ConfigManager::UI_FILE_PATH;
    std::vector<std::string> names;
    for (const std::string& path : paths)
        if (path.starts_with(folder) && path.ends_with(".ui"))
            names.push_back(path.substr(folder.size()));
    return names;
}

// A bare name can match pictures in several folders; they come in path order.
std::vector<std::string> PackIndex::picturesNamed(std::string_view name) const {
    std::vector<std::string> found;
    for (const std::string& path : paths)
        if (isPicture(path) &&
            (path == name || GAssetsMgr::getName(path) == name || GAssetsMgr::getDirectName(path) == name))
            found.push_back(path);
    return found;
}

std::vector<std::string> PackIndex::atlasFiles(std::string_view name) const {
    // Loose pictures of the same name are passed over, and the first atlas wins.
    for (const std::string& picture : picturesNamed(name))
        if (const std::string description = assetFiles::descriptionOf(picture); paths.contains(description))
            return {picture, description};
    return {};
}

std::string PackIndex::loosePicture(std::string_view name) const {
    for (const std::string& picture : picturesNamed(name))
        if (!paths.contains(assetFiles::descriptionOf(picture)))
            return picture;
    return {};
}
