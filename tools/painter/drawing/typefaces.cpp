/*
 * Turns characters into layers with FreeType. Letters come as white coverage from the first
 * typeface that has them, thickened and set side by side on a baseline at y 0; emoji come in one
 * fixed size, freed of specks and cut to their paint. Library and faces are opened once for each
 * thread that asks for them.
 */
#include "drawing/typefaces.h"

#include "description/words.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <stdexcept>

namespace {

constexpr char32_t emojiSelector = 0xFE0F;
constexpr double largestSpeck = 0.035; // of the painted area

// White letters look thin inside a dark outline, so their strokes get this share of the size more.
constexpr double weightAddedToBold = 0.014, weightAddedToRegular = 0.034;

class Faces {
public:
    Faces() {
        if (FT_Init_FreeType(&library))
            throw std::runtime_error("FreeType doesn't start");
        latin = open(LATIN_TYPEFACE);
        chinese = open(CHINESE_TYPEFACE);
        emoji = open(EMOJI_TYPEFACE);
        // Picks one of the sizes the typeface brings along, and `glyphOf` relies on it, as it sets
        // none itself.
        FT_Select_Size(emoji, 0);
    }
    Faces(const Faces&) = delete;
    ~Faces() { FT_Done_FreeType(library); }

    static Faces& ofThisThread() {
        // FreeType's faces hold changing state, such as the current size and glyph, that threads
        // can't share without locks.
        thread_local Faces faces;
        return faces;
    }

    FT_Face withLetter(char32_t character) const {
        for (const auto face : {latin, chinese})
            if (FT_Get_Char_Index(face, character))
                return face;
        return nullptr;
    }

    FT_Face emoji;

private:
    FT_Face open(const std::string& path) const {
        FT_Face face;
        if (FT_New_Face(library, path.c_str(), 0, &face))
            throw std::runtime_error("can't open " + path);
        return face;
    }

    FT_Library library;
    FT_Face latin, chinese;
};

Layer layerOf(FT_GlyphSlot slot) {
    const FT_Bitmap& bitmap = slot->bitmap;
    Layer layer({0, 0, static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows)});
    layer.area().forEach([&](int x, int y) {
        const auto byte = [&](int index) { return bitmap.buffer[y * bitmap.pitch + index] / 255.f; };
        // FreeType's colour bitmaps are blue first and already multiplied by alpha, like `Colour`.
        layer.at(x, y) = bitmap.pixel_mode == FT_PIXEL_MODE_BGRA
                             ? Colour{byte(4 * x + 2), byte(4 * x + 1), byte(4 * x), byte(4 * x + 3)}
                             : Colour{1, 1, 1, 1} * byte(x);
    });
    // `bitmap_top` counts upwards from the baseline, while y runs downwards.
    layer.moveBy(slot->bitmap_left, -slot->bitmap_top);
    return layer;
}

using Island = std::vector<std::pair<int, int>>;

// Takes the paint that hangs together with this pixel off the layer.
Island takeIsland(Layer& layer, int startX, int startY) {
    Island island;
    const auto take = [&](int x, int y) {
        if (layer.get(x, y).a > 0) {
            layer.at(x, y) = {};
            island.emplace_back(x, y);
        }
    };
    take(startX, startY);
    // The list serves as its own queue and grows during the loop, so it is read by index and the
    // pair copied. Cleared pixels aren't taken twice, and diagonal neighbours count as joined.
    for (std::size_t i = 0; i < island.size(); ++i) {
        const auto [x, y] = island[i];
        Area{x, y, x + 1, y + 1}.grown(1).forEach(take);
    }
    return island;
}

void dropSpecks(Layer& layer) {
    Layer unvisited = layer;
    std::vector<Island> islands;
    std::size_t painted = 0;
    layer.area().forEach([&](int x, int y) {
        if (unvisited.get(x, y).a > 0)
            painted += islands.emplace_back(takeIsland(unvisited, x, y)).size();
    });
    // Needs the total first: of 10000 painted pixels, islands below 350 go.
    for (const auto& island : islands)
        if (island.size() < largestSpeck * painted)
            for (const auto& [x, y] : island)
                layer.at(x, y) = {};
}

} // namespace

bool hasLetter(char32_t character) {
    return Faces::ofThisThread().withLetter(character) != nullptr;
}

Letter letterOf(char32_t character, double size) {
    const FT_Face face = Faces::ofThisThread().withLetter(character);
    if (!face || FT_Set_Char_Size(face, 0, rounded(size * 64), 0, 0) ||
        FT_Load_Char(face, character, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP))
        throw std::runtime_error("asks for a letter that no typeface has");
    const double weight = face->style_flags & FT_STYLE_FLAG_BOLD ? weightAddedToBold : weightAddedToRegular;
    // Has to come between loading and rendering, and needs the outline that the flags above ask
    // for. Size 50 in a regular face adds 1.7 pixels, 109 in FreeType's sixty-fourths.
    FT_Outline_Embolden(&face->glyph->outline, rounded(size * 64 * weight));
    FT_Render_Glyph(face->glyph, FT_RENDER_MODE_NORMAL);
    return {layerOf(face->glyph), face->glyph->advance.x / 64.0};
}

Layer letteringOf(const std::string& text, double size, double spacing) {
    Layer line;
    double pen = 0;
    for (const char32_t character : codePoints(text)) {
        auto [shape, advance] = letterOf(character, size);
        shape.moveBy(rounded(pen), 0);
        line.paint(shape);
        // The pen keeps its fraction and only the placing rounds, so errors don't add up over a
        // line.
        pen += advance + spacing;
    }
    return line;
}

Layer glyphOf(const std::string& emoji) {
    auto characters = codePoints(emoji);
    // Without the selector, an emoji written with it still counts as one character.
    std::erase(characters, emojiSelector);
    const FT_Face face = Faces::ofThisThread().emoji;
    const auto index = characters.size() == 1 ? FT_Get_Char_Index(face, characters.front()) : 0;
    if (index == 0 || FT_Load_Glyph(face, index, FT_LOAD_COLOR))
        throw std::runtime_error('"' + emoji + "\" isn't an emoji of one code point");
    Layer glyph = layerOf(face->glyph);
    dropSpecks(glyph);
    // `Element` fits the glyph by its area, so clear margins would make it come out too small.
    return glyph.cut(glyph.paintedArea());
}
