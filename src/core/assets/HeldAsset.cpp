/*
 * Keeps at most one reference in GAssetsMgr, under the picture's path. A load first releases what
 * is held, then hands the manager one handler for both outcomes, and the result of `retain` tells
 * them apart. The shared `request` ties that handler to its load: a later load or release drops
 * it, and the handler then finds its weak pointer empty.
 */
#include "core/assets/HeldAsset.h"

#include "core/assets/GAssetsMgr.h"
#include "core/assets/assetFiles.h"

void HeldAsset::loadPicture(const std::string& path, const Handler<>& settled) {
    load({path}, settled);
}

void HeldAsset::loadAtlas(const std::string& picturePath, const Handler<>& settled) {
    load({picturePath, assetFiles::descriptionOf(picturePath)}, settled);
}

void HeldAsset::load(const std::vector<std::string>& files, const Handler<>& settled) {
    release();
    // Must be set before the manager is called, since the handler may run inside that call.
    request = std::make_shared<HeldAsset*>(this);
    const Handler<> ended{nullptr, [wanted = std::weak_ptr(request), path = files.front(), settled] {
                              GAssetsMgr& assets = GAssetsMgr::getInstance();
                              const bool came = assets.retain(path);
                              if (const auto holder = wanted.lock()) {
                                  (*holder)->held = came ? path : "";
                                  settled();
                              } else if (came) {
                                  assets.disposeTexture(path);
                              }
                          }};
    GAssetsMgr::getInstance().load(files, ended, ended);
}

void HeldAsset::release() {
    request.reset();
    if (!held.empty())
        GAssetsMgr::getInstance().disposeTexture(std::exchange(held, {}));
}

std::vector<Ref<Texture>> HeldAsset::textures() const {
    const GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (held.empty())
        return {};
    if (assets.hasTextureAltas(held))
        return assets.getTexturesFromAtlas(held, {});
    return {assets.peek(held, held)};
}
