/*
 * Chooses a font's characters and makes its sheet and description. charactersFor() runs while jobs
 * are planned, and its result goes to makeFont() later, which draws each letter, outlines it,
 * crops it and packs them all.
 */
#include "output/bitmapFont.h"

#include "description/formula.h"
#include "drawing/outlines.h"
#include "drawing/typefaces.h"
#include "output/Sheet.h"
#include "output/files.h"

namespace {

constexpr char32_t lastLatin = 0xFF, lastCodeUnit = 0xFFFF;

// Covers 0x00 to 0x1F and 0x7F to 0x9F; 0xA0, the no-break space, is no control character.
bool isControl(char32_t character) {
    return character < 0x20 || (character >= 0x7F && character < 0xA0);
}

} // namespace

std::u32string charactersFor(const Node& font, const std::vector<std::filesystem::path>& folders) {
    std::vector<bool> wanted(lastCodeUnit + 1);
    const auto want = [&](std::string text) {
        // ASCII is in every font anyway, so its bytes needn't be decoded. Longer UTF-8 sequences
        // consist only of bytes from 0x80 up and stay whole.
        std::erase_if(text, [](unsigned char byte) { return byte < 0x80; });
        for (const char32_t character : codePoints(text))
            if (character <= lastCodeUnit)
                wanted[character] = true;
    };
    want(font.text("characters"));
    for (const auto& folder : folders)
        for (const auto& path : filesBelow(folder))
            want(readFile(path));

    std::u32string characters;
    // Runs in ascending order, so the order in which files are read changes neither the font nor
    // the hash made from its characters.
    for (char32_t character = 0; character <= lastCodeUnit; ++character)
        if ((character <= lastLatin || wanted[character]) && !isControl(character) && hasLetter(character))
            characters += character;
    return characters;
}

std::vector<std::string> makeFont(const Node& font, const std::u32string& characters) {
    const auto whole = [&](const std::string& name) { return rounded(evaluate(font.required(name))); };
    // The first part is evaluated as a number, the second is the fill; at() throws if one is
    // missing.
    const auto outline = split(font.required("outline"), " ;");
    const std::vector<Band> bands = {{evaluate(outline.at(0)), Fill(outline.at(1))}};

    std::vector<Letter> letters;
    std::vector<Bitmap> pictures;
    for (const char32_t character : characters) {
        Layer& shape = letters.emplace_back(letterOf(character, whole("size"))).shape;
        shape = outlined(shape, bands);
        const Area painted = shape.paintedArea();
        // The crop keeps a clear pixel around the paint. A letter without paint, such as a space,
        // stays empty but still gets its glyph line for the advance.
        shape = shape.cut(painted.empty() ? painted : painted.grown(1));
        pictures.emplace_back(shape);
    }

    const Sheet sheet(pictures);
    std::string description =
        xmlLine("<font name=\"" + font.required("name") + '"',
                {{"size", whole("size")}, {"lineHeight", whole("lineHeight")}, {"base", whole("base")}}, ">");
    // letters, characters and the sheet's places share one index. A shape counts from the base
    // line and the description from the top of the line, so a top of -20 with a base of 26 becomes
    // 6. The spacing is added before rounding, so 10.3 and 0.4 give 11.
    for (std::size_t i = 0; i < letters.size(); ++i) {
        const Area& place = sheet.places[i];
        description += xmlLine("  <glyph", {{"id", static_cast<int>(characters[i])},
                                            {"x", place.left},
                                            {"y", place.top},
                                            {"width", place.width()},
                                            {"height", place.height()},
                                            {"left", letters[i].shape.area().left},
                                            {"top", letters[i].shape.area().top + whole("base")},
                                            {"advance", rounded(letters[i].advance + font.number("spacing", 0))}});
    }
    return {sheet.bitmap.encodeFor(font.required("file")), description + "</font>\n"};
}
