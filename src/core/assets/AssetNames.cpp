/*
 * Keeps two indexes that `record` fills together: asset name to its files, and bare name to asset
 * name. `resolve` reads both to turn what a caller wrote into a store key, and a name it does not
 * know comes back as `direct` makes it.
 */
#include "core/assets/AssetNames.h"

#include "core/assets/assetFiles.h"

#include <algorithm>

std::string AssetNames::record(std::string_view path) {
    std::string name = direct(path);
    assetByShortName.try_emplace(assetFiles::shortNameOf(path), name);
    Files& files = filesByAsset[name];
    (assetFiles::kindOf(path) == assetFiles::Kind::Description ? files.description : files.picture) = path;
    return name;
}

std::vector<std::string> AssetNames::filesOf(const std::string& asset) const {
    const auto known = filesByAsset.find(asset);
    if (known == filesByAsset.end())
        return {};
    std::vector<std::string> files{known->second.picture, known->second.description};
    std::erase(files, "");
    return files;
}

std::string AssetNames::direct(std::string_view name) {
    if (name.empty())
        return {};
    const std::string folder = assetFiles::folderOf(name);
    // The search starts behind the folder, whose own dots do not count. Of "ui/a.b.png" the part
    // from the first dot to the last, ".b", is kept and ".png" falls away.
    const std::size_t firstDot = std::min(name.find('.', folder.size()), name.size());
    const std::size_t lastDot = firstDot < name.size() ? name.rfind('.') : firstDot;
    return folder + assetFiles::shortNameOf(name) + std::string(name.substr(firstDot, lastDot - firstDot));
}

std::string AssetNames::resolve(std::string_view name, bool prefix) const {
    std::string asset = filesByAsset.contains(std::string(name)) ? std::string(name) : direct(name);
    // The names are sorted, so if any begins with `asset`, the first one not below it does.
    const auto known = assetByShortName.lower_bound(asset);
    if (asset.empty() || known == assetByShortName.end())
        return asset;
    return known->first == asset || (prefix && known->first.starts_with(asset)) ? known->second : asset;
}
