/*
 * Keeps glyph pictures by key and packs new ones from left to right in rows on the current page.
 * Weak references to the pages made show how many are still alive, which tells when to save space
 * or stop.
 */
#include "engine/text/GlyphPages.h"

#include "engine/texture/Picture.h"
#include "engine/texture/Texture.h"

#include <algorithm>

namespace {

constexpr int pageSide = 512;
constexpr int mostPages = 8;
constexpr int plentyAlive = 24, mostAlive = 40; // a megabyte each

} // namespace

const GlyphPages::Glyph* GlyphPages::find(std::uint64_t key) const {
    const auto found = glyphs.find(key);
    return found != glyphs.end() ? &found->second : nullptr;
}

const GlyphPages::Glyph& GlyphPages::add(std::uint64_t key, const Picture& picture, Point offset) {
    // Stored as a blank, so the key is found next time.
    if (picture.pixels.empty() || picture.width > pageSide || picture.height > pageSide)
        return glyphs[key];

    makeRoom(picture.width, picture.height);
    page->update(x, y, picture);
    const Rect source{double(x), double(y), double(picture.width), double(picture.height)};
    x += picture.width;
    rowHeight = std::max(rowHeight, picture.height);
    return glyphs[key] = {page, source, offset};
}

bool GlyphPages::scarce() const {
    return pagesAlive() > plentyAlive;
}

bool GlyphPages::exhausted() const {
    return pagesAlive() >= mostAlive;
}

int GlyphPages::pagesAlive() const {
    return static_cast<int>(std::ranges::count_if(pagesMade, [](const auto& made) { return !made.expired(); }));
}

void GlyphPages::makeRoom(int width, int height) {
    // With x at 500, a glyph 20 wide starts a new row below the tallest of this one.
    if (x + width > pageSide) {
        y += rowHeight;
        x = rowHeight = 0;
    }
    if (page && y + height <= pageSide)
        return;

    // The ninth page forgets the glyphs; texts that share the old pages keep them alive.
    if (++pageCount > mostPages) {
        glyphs.clear();
        pageCount = 1;
    }
    page = Texture::blank(pageSide, pageSide);
    std::erase_if(pagesMade, [](const auto& made) { return made.expired(); });
    pagesMade.push_back(page);
    x = y = rowHeight = 0;
}
