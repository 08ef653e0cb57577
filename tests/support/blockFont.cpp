/*
 * Describes a font as XML in memory, one glyph node for each character, and registers it under the
 * given name with a single white square as its texture.
 */
#include "support/blockFont.h"

#include "engine/text/BitmapFont.h"
#include "engine/text/fonts.h"
#include "engine/texture/Picture.h"
#include "engine/texture/Texture.h"

#include <pugixml.hpp>

void registerBlockFont(std::string_view name) {
    constexpr int size = 20;
    pugi::xml_document document;
    pugi::xml_node font = document.append_child("font");
    for (const char* measure : {"size", "lineHeight", "base"})
        font.append_attribute(measure) = size;

    // Width and advance are equal, so neighbouring blocks leave no gap: ten ASCII letters at size
    // 20 measure 10 × 10 = 100.
    const auto addGlyph = [&](unsigned id, int advance) {
        pugi::xml_node glyph = font.append_child("glyph");
        glyph.append_attribute("id") = id;
        glyph.append_attribute("advance") = advance;
        glyph.append_attribute("width") = advance;
        glyph.append_attribute("height") = size;
    };
    for (unsigned id = ' '; id <= '~'; ++id)
        addGlyph(id, size / 2);
    // The ellipsis is among them, as a layout that shortens a text needs it.
    for (const char32_t id : std::u32string_view(U"哈中文字，。…"))
        addGlyph(id, size);

    const Ref<Texture> texture = Texture::fromPicture(Picture::filled(size, size, 0xFFFFFFFF));
    fonts::registerBitmapFont(make<BitmapFont>(texture, font), name);
}
