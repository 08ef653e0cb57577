/*
 * Searches the named atlas first, so a name found in several assets resolves to the caller's own.
 */
#include "ui/widgets/textureSearch.h"

#include "core/assets/GAssetsMgr.h"

textureSearch::Found textureSearch::find(std::string_view name, std::string_view atlasName) {
    if (name.empty())
        return {};
    const GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (Ref<Texture> inAtlas = assets.peek(atlasName, name))
        return {std::move(inAtlas), std::string(atlasName)};
    if (std::string asset = assets.assetWith(name); !asset.empty())
        return {assets.peek(asset, name), asset};
    // The atlas is named even on failure, so the caller can keep it and search again later.
    return {nullptr, std::string(atlasName)};
}

bool textureSearch::namesAPicture(std::string_view name) {
    return !name.empty() && name != "texture" && name != "undefined";
}
