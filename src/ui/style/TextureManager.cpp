/*
 * Keeps atlases by name, and beside them a reference to the one that serves the UI. An atlas is
 * added first and then chosen with initUiAtls, after which the UI lookups read from it without
 * going through the map. The atlases are shared objects, so disposing one here affects its other
 * holders too.
 */
#include "ui/style/TextureManager.h"

#include "engine/base/findIn.h"
#include "engine/base/singleton.h"
#include "engine/texture/TextureAtlas.h"

#include <stdexcept>

TextureManager& TextureManager::getInstance() {
    static auto& instance = forever(new TextureManager);
    return instance;
}

void TextureManager::addTextureAtls(std::string_view name, Ref<TextureAtlas> atlas) {
    // A null atlas is never stored, and the disposal below relies on this when it dereferences
    // entries unchecked.
    if (atlas)
        atlases.try_emplace(std::string(name), std::move(atlas));
}

void TextureManager::initUiAtls(std::string_view name) {
    if (Ref<TextureAtlas> atlas = find(name))
        uiAtlas = std::move(atlas);
}

void TextureManager::delTextureAtls(std::string_view name, bool dispose) {
    // The entry leaves the map before the atlas is disposed, so a lookup made during the disposal
    // no longer finds it.
    if (const auto removed = atlases.extract(std::string(name)); removed && dispose)
        removed.mapped()->dispose();
}

void TextureManager::destory() {
    // The member map is emptied before the first atlas is disposed. The loop runs over the old
    // contents, which live until it ends.
    for (const auto& [name, atlas] : std::exchange(atlases, {}))
        atlas->dispose();
    uiAtlas = nullptr;
}

Ref<Texture> TextureManager::getUiTexture(std::string_view name) const {
    if (!uiAtlas)
        throw std::logic_error("No UI atlas has been chosen yet");
    return uiAtlas->getTexture(name);
}

Ref<Texture> TextureManager::requireUiTexture(std::string_view name) const {
    Ref<Texture> texture = getUiTexture(name);
    if (!texture)
        throw std::runtime_error("The UI atlas has no picture \"" + std::string(name) + '"');
    return texture;
}

Scale9Textures TextureManager::cutUiTexture(std::string_view name, const Rect& grid) const {
    return {requireUiTexture(name), grid};
}

Ref<Texture> TextureManager::getTexture(std::string_view atlasName, std::string_view name) const {
    const Ref<TextureAtlas> atlas = find(atlasName);
    return atlas ? atlas->getTexture(name) : nullptr;
}

Ref<TextureAtlas> TextureManager::getTextureAtls(std::string_view name) const {
    if (name.empty())
        throw std::invalid_argument("get textureAtls error ! ");
    return find(name);
}

Ref<TextureAtlas> TextureManager::find(std::string_view name) const {
    return valueIn(atlases, name);
}
