/*
 * Lays coloured segments out as text fields, breaking lines itself because a line may run across
 * several fields. `setTxt` parses markup into segments, `lineStarts` finds the breaks as byte
 * offsets, and `setTxtArr` cuts the segments there and places the pieces. Both count bytes over
 * all segments together, so their offsets must advance alike.
 */
#include "core/color/ColorTxt.h"

#include "core/color/TextFieldC.h"
#include "core/config/AccountInfo.h"
#include "engine/text/fonts.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double narrowestUnwrapped = 640;
constexpr char32_t wideGlyph = U'哈', firstWideCharacter = 0x2E80;

} // namespace

void ColorTxt::setTxt(std::string_view markup) {
    const ColorMarkup read = parseColorMarkup(markup);
    // Falling back to the old values keeps one text's own size or colour from leaking into the
    // next.
    size = read.size.value_or(_oldSize);
    defColor = read.color.value_or(_oldColor);
    setTxtArr(read.segments);
}

void ColorTxt::setTxtArr(const std::vector<TextSegment>& segments) {
    removeChildren();
    _row = 1;
    _width = 0;
    const std::vector<std::size_t> starts = lineStarts(segments);
    auto nextStart = starts.begin();
    std::size_t at = 0;
    Point pen;
    double lineHeight = 0;
    for (const TextSegment& segment : segments)
        for (std::string_view rest = segment.text; !rest.empty();) {
            // With "abcd", "efgh" and a start at 6, the pieces are "abcd", "ef" and, on the next
            // row, "gh".
            if (nextStart != starts.end() && at == *nextStart) {
                ++nextStart;
                ++_row;
                pen = {0, pen.y + std::exchange(lineHeight, 0) + _hightGap};
            }
            const std::string_view part = rest.substr(0, nextStart != starts.end() ? *nextStart - at : rest.npos);
            const auto piece = make<TextFieldC>(0, 0, part, gameFontName, sizeOf(segment), colorOf(segment), true);
            // The constructor set `gameFontName`; text equal to the player's own name keeps it.
            // The font must be settled before `addPiece` measures the piece.
            if (rest != AccountInfo::nickName)
                piece->setFontName(fontName);
            addPiece(piece, pen);
            // Line breaks inside the text give a piece more lines; its first is already counted.
            _row += static_cast<int>(piece->layout().lines.size()) - 1;
            pen.x += piece->textWidth();
            _width = std::max(_width, pen.x);
            lineHeight = std::max(lineHeight, piece->textHeight());
            at += part.size();
            rest.remove_prefix(part.size());
        }
}

// Where lines begin behind the first, in bytes of the segments' texts as one. Half a glyph may stick out, and all of a
// sign that begins no line.
std::vector<std::size_t> ColorTxt::lineStarts(const std::vector<TextSegment>& segments) const {
    std::vector<std::size_t> starts;
    if (_maxWidth >= narrowestUnwrapped)
        return starts;
    const Font& font = fonts::named(gameFontName);
    std::size_t at = 0, lineStart = 0, wordStart = 0;
    double pen = 0, wordPen = 0;
    char32_t before = 0;
    for (const TextSegment& segment : segments)
        for (std::size_t index = 0, next = 0; index < segment.text.size(); at += next - index, index = next) {
            const char32_t character = utf::next(segment.text, next);
            // Every character from 0x2E80 on is taken to be as wide as `wideGlyph`.
            const double width =
                font.advance(character < firstWideCharacter ? character : wideGlyph, true) * sizeOf(segment);
            // With a width of 90 and breakable glyphs of 20, the fifth stays, as 80 + 10 is not
            // above 90; the sixth, at 100, begins a line.
            const double due = mayBreakBetween(wideGlyph, character) ? width / 2 : 0;
            if (mayBreakBetween(before, character)) {
                wordStart = at;
                wordPen = pen;
            }
            // May run twice: once to move the word down, and again to cut it if it is still too
            // long. A cut sets `lineStart` to `at`, which ends the loop.
            while (at > lineStart && character != U' ' && pen + due > std::trunc(_maxWidth)) {
                const bool cutsWord = wordStart <= lineStart;
                starts.push_back(lineStart = cutsWord ? at : wordStart);
                // A word begun at 70 and overflowing at 105 moves down whole and leaves the pen at
                // 35; a cut word leaves it at 0.
                pen -= cutsWord ? pen : wordPen;
            }
            pen += width;
            before = character;
        }
    return starts;
}
