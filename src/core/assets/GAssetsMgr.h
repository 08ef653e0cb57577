// The one owner of the textures, atlases and sounds loaded at run time. It loads them one file at a time, counts who
// uses them and frees released ones when texture memory runs over its budget.
#pragma once

#include "core/assets/EnqueueNorm.h"
#include "engine/sound/Sound.h"

#include <initializer_list>

class SoundChannel;
class Texture;
class TextureAtlas;

// A `name` is an asset's path, its path without the ending or its bare file name. What is unknown gives null.
class GAssetsMgr : public Owner {
public:
    static GAssetsMgr& getInstance();

    // Paths join one group until `loadQueue`. An atlas or a font is its picture and its description, in any order.
    // A file that cannot be read or used is announced as the file loader's "LOAD_ERROR", and the queue goes on.
    Ref<EnqueueNorm> enqueue(std::string_view path);
    Ref<EnqueueNorm> enqueue(const std::vector<std::string>& paths);
    Ref<EnqueueNorm> enqueue(std::initializer_list<std::string_view> paths);
    void loadQueue();
    void unFinishLoad(std::string_view path); // gives up this file, if it is the one being loaded

    // The usual three steps in one. `loaded` runs inside the call when all is there already; `failed` runs in its
    // place.
    void load(const std::vector<std::string>& paths, const Handler<>& loaded, const Handler<>& failed = {});

    // What to load for a name: the picture, if it is a path with an ending; else the files that the asset last came
    // from; else those of the interface's atlas of that name, "Assets/Ui/NAME/NAME.png" and ".xml".
    std::vector<std::string> filesOf(std::string_view name) const;

    // Each takes a reference on what it finds, to be given back by `disposeTexture`.
    Ref<Texture> getTexture(std::string_view name); // a loose texture, else a frame of any atlas
    Ref<TextureAtlas> getTextureAtlas(std::string_view name);
    bool retain(std::string_view name); // an atlas or a loose texture; false when it is not loaded
    // Takes a reference on the atlas only while it has none.
    Ref<Texture> getTextureFromAtlas(std::string_view atlasName, std::string_view textureName);

    // Released assets stay until their memory is needed, the oldest release going first.
    void disposeTexture(std::string_view name);
    void disposeTexture(const std::vector<std::string>& names);
    void clearStackTexture(); // frees all that are released

    // These take no reference.
    std::string assetWith(std::string_view textureName) const; // itself if it is loose, else its atlas, else empty
    Ref<Texture> peek(std::string_view name, std::string_view textureName) const; // in that one asset
    bool hasTexture(std::string_view name) const;
    bool hasTextureAltas(std::string_view name) const;
    std::vector<Ref<Texture>> getTexturesFromAtlas(std::string_view atlasName, std::string_view prefix) const;
    std::vector<Ref<Texture>> getTextures(std::string_view prefix) const;
    std::vector<std::string> getTextureNames(std::string_view prefix) const;

    const Sound* getSound(std::string_view name) const;
    std::vector<std::string> getSoundNames(std::string_view prefix) const;
    Ref<SoundChannel> playSound(std::string_view name, const Playback& playback = {}) const;

    // Under the very name given. A name that is taken is logged, and nothing is added.
    void addTexture(std::string_view name, Ref<Texture> texture);
    void addTextureAtlas(std::string_view name, Ref<TextureAtlas> atlas);
    void addSound(std::string_view name, Sound sound);

    // What is disposed is loaded anew when it is next asked for.
    void removeTexture(std::string_view name, bool andDispose = true);
    void removeTextureAtlas(std::string_view name, bool andDispose = true);
    void removeSound(std::string_view name);
    void purge();   // disposes all that is stored; counts and load states stay
    void dispose(); // forgets those too, and stops loading

    static std::string getDirectName(std::string_view path); // "Assets/Ui/hc1.xml" gives "Assets/Ui/hc1"
    static std::string getName(std::string_view path);       // "hc1"
    static std::string getPreName(std::string_view path);    // "Assets/Ui/"
    std::string getReflectName(std::string_view name, bool prefix = false) const; // the name it is stored under

    int referenceCount(std::string_view name) const;
    std::int64_t textureBytes() const;

    std::int64_t textureBudget = 150'000'000; // bytes; a system value replaces it
    bool verbose = false;                     // logs every asset that comes or goes

private:
    GAssetsMgr();
    ~GAssetsMgr() override;

    void readBudget();
    void onAdded(std::string_view asset);
    void onStored(std::string_view asset);
    void forget(const std::string& asset);
    void release(std::string_view name);
    void checkBudget();
    bool evictOldest();

    struct Parts;
    std::unique_ptr<Parts> parts;
};
