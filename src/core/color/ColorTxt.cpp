#include "core/color/ColorTxt.h"

#include "core/color/TextFieldC.h"
#include "core/config/AccountInfo.h"
#include "engine/text/ascii.h"
#include "engine/text/fonts.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double narrowestUnwrapped = 640;
constexpr std::size_t mostWhenUnwrapped = 800;
constexpr std::size_t mostWhenWrapped = 200;
constexpr char32_t wideGlyph = U'哈', firstWideCharacter = 0x2E80;

using ascii::isLetterOrDigit;

// The part of a text that goes on the current line. A Latin word moves to the next line whole where it can.
std::string_view partForLine(std::string_view text, std::size_t count, bool atLineStart) {
    const std::string_view part = utf::first(text, count);
    if (part.size() == text.size())
        return part;
    if (part.empty()) {
        std::size_t firstCharacter = 0;
        utf::next(text, firstCharacter);
        return atLineStart ? text.substr(0, firstCharacter) : part;
    }
    const bool cutsWord = isLetterOrDigit(part.back()) && isLetterOrDigit(text[part.size()]);
    const auto beforeWord = std::find_if_not(part.rbegin(), part.rend(), isLetterOrDigit);
    const bool mayMove = beforeWord == part.rend() ? !atLineStart : *beforeWord == ' ';
    return cutsWord && mayMove ? part.substr(0, part.rend() - beforeWord) : part;
}

} // namespace

void ColorTxt::setTxt(std::string_view markup) {
    const ColorMarkup read = parseColorMarkup(markup);
    size = read.size.value_or(_oldSize);
    defColor = read.color.value_or(_oldColor);
    setTxtArr(read.segments);
}

void ColorTxt::setTxtArr(const std::vector<TextSegment>& segments) {
    removeChildren();
    _row = 1;
    _width = 0;
    Point pen;
    double lineHeight = 0;
    for (const TextSegment& segment : segments)
        for (std::string_view rest = segment.text; !rest.empty();) {
            const std::string_view part =
                partForLine(rest, charactersFitting(rest, pen.x, sizeOf(segment)), pen.x == 0);
            const auto piece = make<TextFieldC>(0, 0, part, gameFontName, sizeOf(segment), colorOf(segment), true);
            if (rest != AccountInfo::nickName)
                piece->setFontName(fontName);
            addPiece(piece, pen);
            pen.x += piece->textWidth();
            _width = std::max(_width, pen.x);
            lineHeight = std::max(lineHeight, piece->textHeight());

            rest.remove_prefix(part.size());
            if (!rest.empty()) {
                pen = {0, pen.y + std::exchange(lineHeight, 0) + _hightGap};
                ++_row;
            }
        }
}

// A glyph that sticks out by no more than half of itself still counts, and a blank or comma may hang over the edge.
std::size_t ColorTxt::charactersFitting(std::string_view text, double penX, int fontSize) const {
    if (_maxWidth >= narrowestUnwrapped)
        return mostWhenUnwrapped;
    const Font& font = fonts::named(gameFontName);
    double room = std::trunc(_maxWidth - penX);
    std::size_t count = 0;
    for (std::size_t at = 0; at < text.size() && count < mostWhenWrapped;) {
        const char32_t character = utf::next(text, at);
        const double width = font.advance(character < firstWideCharacter ? character : wideGlyph, true) * fontSize;
        if (room < width / 2 && character != U' ' && character != U',')
            break;
        room -= width;
        count += utf::unitsOf(character);
    }
    return count;
}
