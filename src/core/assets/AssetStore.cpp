/*
 * Keeps three separate maps, so an atlas and a loose texture may bear the same name, and a running
 * byte count that `add` raises and the removals lower. A texture is looked up among the loose ones
 * first and then in the atlases, in the order of their names.
 */
#include "core/assets/AssetStore.h"

#include "core/log/SLOG.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "engine/base/numbers.h"
#include "engine/texture/TextureAtlas.h"

#include <set>

namespace {

constexpr int TEXT_TEXTURE_EXISTS = 1162;
constexpr int TEXT_ATLAS_EXISTS = 1163;

// Compressed textures count like all others.
std::int64_t bytesOf(const Texture& texture) {
    // Starting in 64 bits keeps the product from overflowing an `int`. A texture of 1024 by 1024
    // counts as 4,194,304 bytes.
    return std::int64_t{4} * toInt32(texture.width()) * toInt32(texture.height());
}

template <class Map>
std::vector<std::string> namesIn(const Map& map, std::string_view prefix) {
    std::vector<std::string> names;
    // The map is sorted, so names with the prefix lie side by side and the loop can stop at the
    // first that lacks it. An empty prefix gives all names.
    for (auto at = map.lower_bound(prefix); at != map.end() && at->first.starts_with(prefix); ++at)
        names.push_back(at->first);
    return names;
}

bool refuse(int text, std::string_view name) {
    SLOG::ERROR(LanguageConfig::Get(text) + std::string(name));
    return false;
}

} // namespace

Ref<Texture> AssetStore::looseTexture(std::string_view name) const {
    return valueIn(textures, name);
}

Ref<Texture> AssetStore::texture(std::string_view name) const {
    if (auto loose = looseTexture(name))
        return loose;
    for (const auto& [atlasName, stored] : atlases)
        if (auto frame = stored->getTexture(name))
            return frame;
    return nullptr;
}

Ref<TextureAtlas> AssetStore::atlas(std::string_view name) const {
    return valueIn(atlases, name);
}

std::string AssetStore::atlasWith(std::string_view frameName) const {
    for (const auto& [atlasName, stored] : atlases)
        if (stored->getTexture(frameName))
            return atlasName;
    return {};
}

const Sound* AssetStore::sound(std::string_view name) const {
    return findIn(sounds, name);
}

std::vector<std::string> AssetStore::textureNames(std::string_view prefix) const {
    const auto loose = namesIn(textures, prefix);
    // The set sorts the names and drops repeats, such as a name that is both loose and in an
    // atlas.
    std::set<std::string> names(loose.begin(), loose.end());
    for (const auto& [atlasName, stored] : atlases)
        for (std::string& name : stored->getNames(prefix))
            names.insert(std::move(name));
    return {names.begin(), names.end()};
}

std::vector<std::string> AssetStore::soundNames(std::string_view prefix) const {
    return namesIn(sounds, prefix);
}

bool AssetStore::add(std::string_view name, Ref<Texture> added) {
    if (!added)
        throw std::invalid_argument("no texture given for " + std::string(name));
    // A frame of a stored atlas takes up a name as well, not just a loose texture.
    if (texture(name))
        return refuse(TEXT_TEXTURE_EXISTS, name);
    // Counted before the move, which leaves `added` empty.
    bytes += bytesOf(*added);
    textures.emplace(name, std::move(added));
    return true;
}

bool AssetStore::add(std::string_view name, Ref<TextureAtlas> added) {
    if (!added)
        throw std::invalid_argument("no atlas given for " + std::string(name));
    if (atlas(name))
        return refuse(TEXT_ATLAS_EXISTS, name);
    // The frames share the atlas's one texture, so that alone is counted.
    bytes += bytesOf(*added->texture());
    atlases.emplace(name, std::move(added));
    return true;
}

void AssetStore::add(std::string_view name, Sound added) {
    // Unlike a texture, a sound replaces the one that had its name.
    sounds.insert_or_assign(std::string(name), std::move(added));
}

void AssetStore::removeTexture(std::string_view name, bool andDispose) {
    const auto removed = textures.extract(std::string(name));
    if (!removed)
        return;
    // Measured before `dispose`. It must be the amount that `add` counted, so a texture must not
    // change its size while it is stored.
    bytes -= bytesOf(*removed.mapped());
    if (andDispose)
        removed.mapped()->dispose();
}

void AssetStore::removeAtlas(std::string_view name, bool andDispose) {
    const auto removed = atlases.extract(std::string(name));
    if (!removed)
        return;
    bytes -= bytesOf(*removed.mapped()->texture());
    if (andDispose)
        removed.mapped()->dispose();
}

void AssetStore::removeSound(std::string_view name) {
    sounds.erase(std::string(name));
}

void AssetStore::purge() {
    // Going through `removeTexture` lowers the byte count with each one.
    while (!textures.empty())
        removeTexture(textures.begin()->first, true);
    while (!atlases.empty())
        removeAtlas(atlases.begin()->first, true);
    sounds.clear();
}
