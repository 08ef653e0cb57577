// Atlases by name, one of them chosen as the UI atlas from which widgets take their skins. It lives for the whole
// run and counts no references: the asset manager holds the same atlases.
#pragma once

#include "engine/display/Scale9Textures.h"

#include <map>
#include <string>

class TextureAtlas;

class TextureManager {
public:
    static TextureManager& getInstance();

    void addTextureAtls(std::string_view name, Ref<TextureAtlas> atlas); // the first of a name stays
    void initUiAtls(std::string_view name);                              // an unknown name changes nothing
    void delTextureAtls(std::string_view name, bool dispose = true);
    void destory(); // disposes and forgets every atlas

    // All three are errors until a UI atlas has been chosen.
    Ref<Texture> getUiTexture(std::string_view name) const;     // null when the atlas lacks it
    Ref<Texture> requireUiTexture(std::string_view name) const; // an error when the atlas lacks it
    Scale9Textures cutUiTexture(std::string_view name, const Rect& grid) const;

    Ref<Texture> getTexture(std::string_view atlasName, std::string_view name) const; // null when either is unknown
    Ref<TextureAtlas> getTextureAtls(std::string_view name) const; // null when unknown; an empty name is an error

private:
    TextureManager() = default;

    Ref<TextureAtlas> find(std::string_view name) const;

    std::map<std::string, Ref<TextureAtlas>, std::less<>> atlases;
    Ref<TextureAtlas> uiAtlas;
};
