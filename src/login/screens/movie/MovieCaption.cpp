/*
 * Turns caption markup into coloured text fields. `parse` splits it into coloured pieces;
 * `setMarkup` joins their text, wraps it as a whole and then makes a field for each stretch of one
 * colour on a line. Wrapping the joined text lets a line break fall anywhere, regardless of the
 * colours.
 */
#include "login/screens/movie/MovieCaption.h"

#include "engine/text/TextField.h"
#include "engine/text/fonts.h"
#include "engine/text/utf.h"

#include <algorithm>

MovieCaption::MovieCaption(double width, double height, double fontSize)
    : box{0, 0, width, height}, format{.fontName = std::string(gameFontName),
                                       .size = fontSize,
                                       .bold = true,
                                       .hAlign = HAlign::left,
                                       .vAlign = VAlign::top} {}

// Texts and colours are gathered apart and paired by position: "24xff0000#Hello #0xFFFFCD#world"
// gives "Hello " the first colour and "world" the second. Colours left over are ignored.
std::vector<TextSegment> MovieCaption::parse(std::string_view markup) {
    std::vector<TextSegment> segments;
    std::vector<std::uint32_t> colors;
    while (!markup.empty()) {
        const std::string_view piece = markup.substr(0, markup.find('#'));
        // Takes the "#" along with the piece. The last piece has none, and without the `min` its
        // size plus one would run past the end.
        markup.remove_prefix(std::min(piece.size() + 1, markup.size()));
        if (const auto style = markupStyleOf(piece))
            colors.push_back(style->color);
        else if (!piece.empty())
            segments.push_back({.text = std::string(piece)});
    }
    segments.resize(std::min(segments.size(), colors.size()));
    for (std::size_t i = 0; i < segments.size(); ++i)
        segments[i].color = colors[i];
    return segments;
}

void MovieCaption::setMarkup(std::string_view markup) {
    std::vector<std::uint32_t> colors; // of each character
    text_.clear();
    for (const TextSegment& segment : parse(markup)) {
        text_ += segment.text;
        // One entry for each decoded character, not each byte, because the layout's positions
        // count characters.
        colors.insert(colors.end(), utf::decode(segment.text).size(), segment.color);
    }

    removeChildren();
    const TextLayout layout(text_, fonts::named(format.fontName), format, box.width, box.height);
    // Lines that don't fit the box aren't drawn, though `text()` still returns them.
    for (std::size_t row = 0; row < layout.linesInBox; ++row) {
        const TextLayout::Line& line = layout.lines[row];
        for (std::size_t begin = line.begin, end = begin; begin < line.end; begin = end) {
            // Stops at the line's end too, so a colour that runs over a break gets a field on each
            // line.
            while (end < line.end && colors.at(end) == colors.at(begin))
                ++end;
            const auto run = add<TextField>(box.width, layout.lineHeight,
                                            utf::encode(layout.characters.substr(begin, end - begin)), format);
            run->setColor(colors.at(begin));
            run->setPosition(line.x + layout.pens[begin], line.y);
        }
    }
}
