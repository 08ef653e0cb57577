#include "core/color/ColorTxt.h"

#include "core/color/TextFieldC.h"
#include "core/config/AccountInfo.h"
#include "engine/text/fonts.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double narrowestUnwrapped = 640;
constexpr std::size_t mostWhenUnwrapped = 800;
constexpr double mostWhenWrapped = 200;
constexpr char32_t wideGlyph = U'哈';

bool isLetterOrDigit(char byte) {
    return (byte >= '0' && byte <= '9') || (byte >= 'A' && byte <= 'Z') || (byte >= 'a' && byte <= 'z');
}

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
    const bool followsBlank = beforeWord != part.rend() && *beforeWord == ' ';
    return cutsWord && followsBlank ? part.substr(0, part.rend() - beforeWord) : part;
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
            const std::string_view part = partForLine(rest, charactersFitting(pen.x, sizeOf(segment)), pen.x == 0);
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

// A glyph that sticks out by no more than half of itself still counts.
std::size_t ColorTxt::charactersFitting(double penX, int fontSize) const {
    if (_maxWidth >= narrowestUnwrapped)
        return mostWhenUnwrapped;
    const double glyphWidth = fonts::named(gameFontName).advance(wideGlyph, true) * fontSize;
    const double count = std::floor(std::trunc(_maxWidth - penX) / glyphWidth + 0.5);
    return count > 0 ? static_cast<std::size_t>(std::min(count, mostWhenWrapped)) : 0;
}
