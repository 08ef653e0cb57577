/*
 * Turns a font's XML description into a table of glyphs measured for size 1, then answers measures
 * and pictures from it. Characters that the table lacks go to the device font both in advance()
 * and in picture(), so the widths a layout counts with match what is drawn.
 */
#include "engine/text/BitmapFont.h"

#include "engine/display/QuadBatch.h"
#include "engine/display/Sprite.h"
#include "engine/text/DeviceFont.h"
#include "engine/text/TextLayout.h"
#include "engine/text/utf.h"
#include "engine/texture/TextureStore.h"

#include <pugixml.hpp>

#include <algorithm>
#include <stdexcept>

BitmapFont::BitmapFont(Ref<Texture> texture, const pugi::xml_node& description)
    : texture_(std::move(texture)), name_(description.attribute("name").value()) {
    const double size = description.attribute("size").as_int();
    if (!texture_ || size <= 0)
        throw std::invalid_argument("The bitmap font \"" + name_ + "\" has no picture or no size");
    TextureStore::getInstance().keepHalfSize(*texture_);
    lineHeight_ = description.attribute("lineHeight").as_double(size) / size;
    baseline_ = description.attribute("base").as_double(size) / size;

    for (const pugi::xml_node& node : description.children("glyph")) {
        const auto number = [&](const char* attribute) { return node.attribute(attribute).as_double(); };
        const Rect source{number("x"), number("y"), number("width"), number("height")};
        // The description counts `top` from the top of the line, the box from the baseline: with
        // size 32, base 24 and top 8 it is 0.25 - 0.75 = -0.5, half a size above the pen.
        const Rect box{number("left") / size, number("top") / size - baseline_, source.width / size,
                       source.height / size};
        glyphs[node.attribute("id").as_uint()] = {source, box, number("advance") / size};
    }
}

bool BitmapFont::hasGlyphs(std::string_view text) const {
    return std::ranges::all_of(utf::decode(text), [this](char32_t character) { return hasGlyph(character); });
}

Ref<Sprite> BitmapFont::createSprite(double width, std::string_view text, double size, std::uint32_t color) const {
    constexpr double endless = 1e9;
    const TextFormat format{.size = size, .color = color, .hAlign = HAlign::left, .vAlign = VAlign::top};
    Ref<Sprite> sprite = make<Sprite>();
    // The sprite isn't drawn again for another grid, so device letters in it are made for scale 1.
    draw(*sprite->add<QuadBatch>(), TextLayout(text, *this, format, width, endless), format, {});
    return sprite;
}

// Bold has no effect on the font's own glyphs; a borrowed letter is always bold, as in picture().
double BitmapFont::advance(char32_t character, bool) const {
    const auto found = glyphs.find(character);
    return found != glyphs.end() ? found->second.advance : DeviceFont::getInstance().advance(character, true);
}

GlyphPicture BitmapFont::picture(char32_t character, Point pen, double size, bool, const PixelGrid& grid) const {
    const auto found = glyphs.find(character);
    if (found == glyphs.end())
        return DeviceFont::getInstance().picture(character, pen, size, true, grid);
    const auto& [source, box, advance] = found->second;
    // A space has an advance but no picture.
    if (source.empty())
        return {};
    return {texture_, source, {pen.x + box.x * size, pen.y + box.y * size, box.width * size, box.height * size}};
}
