// Puts the pixels of all textures on the graphics device and has them rebuilt on a new one. One for the process;
// it owns no texture. Without a device, textures can be made all the same and wait for one.
#pragma once

#include "engine/texture/Picture.h"
#include "engine/texture/SharedPage.h"
#include "engine/texture/Texture.h"

#include <list>

namespace ktx {
struct Level;
}

struct TexturePlace {
    GpuTexture texture = 0;
    int x = 0, y = 0, textureWidth = 0, textureHeight = 0;
    SharedPage* page = nullptr;
    SharedPage::Slot slot{};
};

// What a texture and all rectangles cut from it have in common.
struct Texture::Source {
    enum class Kind { picture, blank, compressed, solid };

    Kind kind;
    int width, height;
    std::uint32_t color = 0; // ARGB, of a solid one
    Restore restore;
    Picture keptPicture;
    Bytes keptFile;
    bool disposed = false;
    bool withHalfSize = false;
    TexturePlace place;
    std::list<Texture*>::iterator entry;
};

class TextureStore {
public:
    static constexpr int largestSharedSide = 200;

    static TextureStore& getInstance();

    void setGpu(Gpu* replacement);

    // Keeps a picture smooth where it is drawn at less than half its size. One on a shared page goes without.
    void keepHalfSize(Texture& texture);

    // Changes whenever quads that were written down earlier may no longer be right.
    std::uint64_t revision() const { return revision_; }

private:
    friend class Texture;

    void add(Texture& texture);
    void remove(Texture& texture);

    void put(Texture::Source& source, const Picture& picture);
    void put(Texture::Source& source, const ktx::Level& level);
    void putPart(Texture::Source& source, int x, int y, const Picture& part);
    void makeHalfSize(const Texture::Source& source);
    void release(TexturePlace& place);
    TexturePlace placeOnPage(int width, int height);
    void rebuild(Texture& texture);

    Gpu* gpu = nullptr;
    std::list<Texture*> textures;
    std::list<SharedPage> pages;
    std::uint64_t revision_ = 1;
};
