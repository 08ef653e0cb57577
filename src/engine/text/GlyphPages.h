// The device font's glyphs, packed in rows onto a few textures. When these are full it forgets them all and starts
// anew; a text on the screen shares the pages it uses and so keeps them for as long as it needs them.
#pragma once

#include "engine/base/Owner.h"
#include "engine/base/geometry.h"

#include <cstdint>
#include <unordered_map>
#include <vector>

class Texture;
struct Picture;

class GlyphPages {
public:
    struct Glyph {
        Ref<Texture> page; // null for a blank
        Rect source;
        Point offset; // of its top left corner from the pen, in pixels
    };

    const Glyph* find(std::uint64_t key) const;
    const Glyph& add(std::uint64_t key, const Picture& picture, Point offset);

    // By the pages that are alive, the forgotten ones that texts still keep among them.
    bool scarce() const;    // only small glyphs should be added
    bool exhausted() const; // none may be added

private:
    int pagesAlive() const;
    void makeRoom(int width, int height);

    std::unordered_map<std::uint64_t, Glyph> glyphs;
    Ref<Texture> page;
    std::vector<WeakRef<Texture>> pagesMade;
    int pageCount = 0;
    int x = 0, y = 0, rowHeight = 0;
};
