// A font whose glyphs are rectangles of one texture, scaled to the size asked for. It shares the texture.
// A character that it lacks is drawn in the device font, so that no text has holes.
#pragma once

#include "engine/text/Font.h"

#include <cstdint>
#include <string>
#include <unordered_map>

class Sprite;
namespace pugi {
class xml_node;
}

class BitmapFont : public Font {
public:
    // The root element: <font name size lineHeight base><glyph id x y width height left top advance/>...
    // Throws without a texture or a size.
    BitmapFont(Ref<Texture> texture, const pugi::xml_node& description);

    const std::string& name() const { return name_; }
    const Ref<Texture>& texture() const { return texture_; }

    bool hasGlyph(char32_t character) const { return glyphs.contains(character); }
    bool hasGlyphs(std::string_view text) const; // for every character

    // The text wrapped at `width`, from the top left, as high as it gets.
    Ref<Sprite> createSprite(double width, std::string_view text, double size, std::uint32_t color) const;

    double lineHeight() const override { return lineHeight_; }
    double baseline() const override { return baseline_; }
    double advance(char32_t character, bool bold) const override;
    GlyphPicture picture(char32_t character, Point pen, double size, bool bold, const PixelGrid& grid) const override;

private:
    struct Glyph {
        Rect source;
        Rect box; // from the pen, at size 1
        double advance;
    };

    Ref<Texture> texture_;
    std::string name_;
    double lineHeight_, baseline_;
    std::unordered_map<char32_t, Glyph> glyphs;
};
