// Textures, atlases and sounds under their exact names, and the texture memory that they take.
// The asset manager owns it; nothing here knows of files or of who uses what.
#pragma once

#include "engine/base/Owner.h"
#include "engine/sound/Sound.h"

#include <map>
#include <vector>

class Texture;
class TextureAtlas;

class AssetStore {
public:
    Ref<Texture> looseTexture(std::string_view name) const;
    Ref<Texture> texture(std::string_view name) const; // a loose one, else a frame of any atlas
    Ref<TextureAtlas> atlas(std::string_view name) const;
    std::string atlasWith(std::string_view frameName) const; // its name; empty when there is none
    const Sound* sound(std::string_view name) const;

    // Both sorted.
    std::vector<std::string> textureNames(std::string_view prefix) const;
    std::vector<std::string> soundNames(std::string_view prefix) const;

    // A name that is taken keeps what it has: that is logged, and the result is false.
    bool add(std::string_view name, Ref<Texture> added);
    bool add(std::string_view name, Ref<TextureAtlas> added);
    void add(std::string_view name, Sound added);

    void removeTexture(std::string_view name, bool andDispose);
    void removeAtlas(std::string_view name, bool andDispose);
    void removeSound(std::string_view name);
    void purge();

    std::int64_t textureBytes() const { return bytes; }

private:
    template <class T>
    using ByName = std::map<std::string, T, std::less<>>;

    ByName<Ref<Texture>> textures;
    ByName<Ref<TextureAtlas>> atlases;
    ByName<Sound> sounds;
    std::int64_t bytes = 0;
};
