/*
 * Counts the users of pooled textures under a name made of colour and size, such as
 * "color_4278190080_2x2" for 0xFF000000. The first request also hands the texture to the asset
 * manager, and the last release takes it out of there and out of the pool.
 */
#include "core/assets/ColorTextureMgr.h"

#include "core/assets/GAssetsMgr.h"
#include "engine/base/singleton.h"
#include "engine/texture/Texture.h"

#include <algorithm>
#include <map>

namespace {

struct Shared {
    Ref<Texture> texture;
    int users = 0;
};

std::map<std::string, Shared>& poolByName() {
    static auto& pool = forever(new std::map<std::string, Shared>);
    return pool;
}

} // namespace

Ref<Texture> ColorTextureMgr::getColorTexture(int width, int height, std::uint32_t argb) {
    const std::string name =
        "color_" + std::to_string(argb) + "_" + std::to_string(width) + "x" + std::to_string(height);
    Shared& shared = poolByName()[name];
    // A purge of the asset manager disposes these too.
    if (!shared.texture || shared.texture->disposed()) {
        // The count starts again at 0. Holders of the disposed texture do not disturb it, since
        // their release searches by pointer and finds nothing.
        shared = {Texture::fromColor(width, height, argb)};
        GAssetsMgr::getInstance().addTexture(name, shared.texture);
    }
    ++shared.users;
    return shared.texture;
}

void ColorTextureMgr::releaseColorTexture(const Texture* texture) {
    auto& pool = poolByName();
    const auto found = std::ranges::find(pool, texture, [](const auto& entry) { return entry.second.texture.get(); });
    if (found == pool.end() || --found->second.users > 0)
        return;
    // The name belongs to the entry, so the entry is erased last.
    GAssetsMgr::getInstance().removeTexture(found->first);
    pool.erase(found);
}
