/*
 * Gives each source its place on the device: small pictures go onto shared pages with a border,
 * others get a texture of their own. Replacing a place releases the old one first, and each
 * release or partial change raises the revision. When the device changes, all places are released
 * on the old one, then every texture is rebuilt from its kept pixels, its kept file or its restore
 * handler.
 */
#include "engine/texture/TextureStore.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "engine/texture/ktx.h"

#include <algorithm>
#include <cstring>

namespace {

// The edge pixels once more all around, so that smoothing never picks up a neighbour on the page.
Picture withBorder(const Picture& picture) {
    Picture bordered = Picture::filled(picture.width + 2, picture.height + 2);
    const std::size_t rowBytes = picture.width * 4;
    for (int row = 0; row < bordered.height; ++row) {
        // For a picture of 3 rows, the 5 bordered rows copy rows 0, 0, 1, 2 and 2. The picture
        // must not be empty, as the clamp needs at least one row.
        const std::uint8_t* from = &picture.pixels[std::clamp(row - 1, 0, picture.height - 1) * rowBytes];
        std::uint8_t* to = &bordered.pixels[row * (rowBytes + 8)];
        std::memcpy(to, from, 4);
        std::memcpy(to + 4, from, rowBytes);
        std::memcpy(to + 4 + rowBytes, from + rowBytes - 4, 4);
    }
    return bordered;
}

} // namespace

TextureStore& TextureStore::getInstance() {
    static auto& instance = forever(new TextureStore);
    return instance;
}

void TextureStore::setGpu(Gpu* replacement) {
    std::vector<Ref<Texture>> all;
    for (Texture* texture : textures) {
        // Must come before `gpu` is replaced, since the old device made these textures and has to
        // drop them.
        release(texture->source->place);
        // Holds every texture during the rebuild, so handlers may make or drop textures without
        // disturbing the loop below.
        all.push_back(share(texture));
    }
    gpu = replacement;
    if (!gpu)
        return;
    for (const Ref<Texture>& texture : all)
        EventLoop::getInstance().runEvent([&] { rebuild(*texture); });
}

void TextureStore::rebuild(Texture& texture) {
    Texture::Source& source = *texture.source;
    if (!source.keptPicture.pixels.empty())
        put(source, source.keptPicture);
    else if (!source.keptFile.empty())
        texture.uploadKtx(source.keptFile);
    else
        source.restore(texture);
}

void TextureStore::add(Texture& texture) {
    texture.source->entry = textures.insert(textures.end(), &texture);
}

void TextureStore::remove(Texture& texture) {
    release(texture.source->place);
    textures.erase(texture.source->entry);
}

void TextureStore::put(Texture::Source& source, const Picture& picture) {
    release(source.place);
    // Without a device the place stays empty, and `rebuild` supplies the pixels once there is one.
    if (!gpu)
        return;
    const int width = picture.width, height = picture.height;
    // Blank textures stay off the pages whatever their size, because `putPart` writes at plain
    // coordinates and renews no border.
    if (source.kind == Texture::Source::Kind::picture && std::max(width, height) <= largestSharedSide) {
        source.place = placeOnPage(width, height);
        gpu->fillTexture(source.place.texture, source.place.slot.x, source.place.slot.y, withBorder(picture));
    } else {
        source.place = {gpu->makeTexture(width, height), 0, 0, width, height};
        gpu->fillTexture(source.place.texture, 0, 0, picture);
        makeHalfSize(source);
    }
}

void TextureStore::keepHalfSize(Texture& texture) {
    // The wish is kept in the source, so `put` can fulfil it again after each new upload.
    texture.source->withHalfSize = texture.source->kind == Texture::Source::Kind::picture;
    makeHalfSize(*texture.source);
}

void TextureStore::makeHalfSize(const Texture::Source& source) {
    if (source.withHalfSize && source.place.texture && !source.place.page)
        gpu->addHalfSize(source.place.texture);
}

void TextureStore::put(Texture::Source& source, const ktx::Level& level) {
    release(source.place);
    if (gpu)
        source.place = {gpu->makeEtc2Texture(level.width, level.height, level.blocks), 0, 0, level.width, level.height};
}

void TextureStore::putPart(Texture::Source& source, int x, int y, const Picture& part) {
    ++revision_;
    if (source.place.texture)
        gpu->fillTexture(source.place.texture, x, y, part);
}

TexturePlace TextureStore::placeOnPage(int width, int height) {
    for (auto page = pages.begin();; ++page) {
        // A fresh page has room for the largest shared picture, 200 + 2 pixels a side, so the
        // search ends there at the latest.
        if (page == pages.end())
            page = pages.emplace(page, gpu->makeTexture(SharedPage::side, SharedPage::side));
        // The slot includes the border, so the picture itself starts one pixel further in. Pages
        // are list nodes, whose addresses hold while others come and go.
        if (const auto slot = page->take(width + 2, height + 2))
            return {page->texture, slot->x + 1, slot->y + 1, SharedPage::side, SharedPage::side, &*page, *slot};
    }
}

void TextureStore::release(TexturePlace& place) {
    ++revision_;
    // The slot goes back first, as only then can the page turn out to be unused and be dropped
    // with its texture. A texture of its own has no page and is dropped at once.
    if (place.page)
        place.page->giveBack(place.slot);
    if (place.texture && (!place.page || place.page->unused())) {
        gpu->dropTexture(place.texture);
        pages.remove_if([&](const SharedPage& page) { return &page == place.page; });
    }
    place = {};
}
