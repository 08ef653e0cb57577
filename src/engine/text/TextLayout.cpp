/*
 * Sets a text in a box by measuring, breaking and aligning, repeated at smaller sizes if the
 * format allows it. The constructor takes the advances once for size 1; breakLines scales them
 * into pens and lines, and align places the lines and finds the bounds that decide whether the
 * text fits. If words still don't fit at the smallest size, the text is cut, measured and laid out
 * once more. caretAt and indexNear then translate between character indices and points of the
 * finished layout.
 */
#include "engine/text/TextLayout.h"

#include "engine/text/Font.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

constexpr double smallestSizeOfWords = 12, smallestSizeOfFigures = 3;
constexpr double largestSize = 1000;
constexpr char32_t ellipsis = U'…';
constexpr double tolerance = 0.01; // a box made from a measured width must hold that text again

bool isLineEnd(char32_t character) {
    return character == '\n' || character == '\r';
}

// The no-break space is white space too, but must hold its neighbours together.
bool isBreakingBlank(char32_t character) {
    return utf::isWhiteSpace(character) && character != U'\xA0';
}

bool isDigit(char32_t character) {
    return character >= '0' && character <= '9';
}

bool isFigure(std::u32string_view text) {
    // A third of digits is enough: "Lv. 25" has 2 of 6 and counts, "12 gold" has 2 of 7 and
    // doesn't. An empty text counts as a figure.
    return 3 * std::ranges::count_if(text, isDigit) >= std::ssize(text);
}

bool isWide(char32_t character) {
    // From the CJK radicals upwards, which takes in Hangul and emoji as well.
    return character >= 0x2E80;
}

bool isOneOf(char32_t character, std::u32string_view set) {
    return set.find(character) != set.npos;
}

bool beginsNoLine(char32_t character) {
    return isOneOf(character, U",.!?:;)]%，。！？、；：）》」』】”’…");
}

// Where a word that is wider than the box is cut: before `end`, but its signs keep a letter.
std::size_t cutOf(std::u32string_view characters, std::size_t begin, std::size_t end) {
    // Steps back while the next line would begin with a closing sign. If that leads to the start
    // of the line, the cut stays at the end, so each line takes at least one character. `end` must
    // lie inside the text.
    std::size_t cut = end;
    while (cut > begin && beginsNoLine(characters[cut]))
        --cut;
    return cut > begin ? cut : end;
}

// For size 1, so shrinking needs no new measuring. A tab is as wide as a blank, and other control
// characters have no width.
std::vector<double> advancesOf(std::u32string_view characters, const Font& font, bool bold) {
    std::vector<double> advances;
    advances.reserve(characters.size());
    for (const char32_t character : characters)
        advances.push_back(character == '\t' ? font.advance(' ', bold)
                           : character < ' ' ? 0
                                             : font.advance(character, bold));
    return advances;
}

template <class Align>
double shareBefore(Align align) {
    // Relies on the order of the enum values: 0, 0.5 and 1 of the free space go before the text.
    return static_cast<int>(align) / 2.0;
}

} // namespace

bool mayBreakBetween(char32_t before, char32_t after) {
    constexpr std::u32string_view opening = U"([（《「『【“‘";
    // Comes before the rule for blanks, so a run of blanks stays with the word before it and a
    // closing sign never begins a line, even behind a blank.
    if (isBreakingBlank(after) || beginsNoLine(after))
        return false;
    if (isBreakingBlank(before))
        return true;
    if (isOneOf(before, opening))
        return false;
    // A hyphen before a digit holds, so "-5" and "3-4" stay whole while "well-known" may be
    // wrapped.
    return isWide(before) || isWide(after) || (before == '-' && !isDigit(after));
}

// What is too long for its box is set smaller, if asked for. Words that would be too small to read lose their end to
// three dots; a figure never does.
TextLayout::TextLayout(std::string_view text, const Font& font, const TextFormat& format, double width, double height)
    : characters(utf::decode(text)), size(format.size > 0 ? std::min(format.size, largestSize) : 0) {
    // Without wrapping only line ends in the text begin new lines.
    const double room = format.wordWrap ? width + tolerance : std::numeric_limits<double>::infinity();
    const double leading = std::max(font.lineHeight() - 1, 0.0); // it may stick out of the box unseen
    std::vector<double> advances;
    const auto measure = [&] {
        advances = advancesOf(characters, font, format.bold);
        pens.resize(characters.size() + 1);
    };
    const auto setLines = [&] {
        const bool wordsWhole = breakLines(advances, room);
        lineHeight = font.lineHeight() * size;
        align(format, width, height);
        return wordsWhole;
    };
    const auto fits = [&] {
        return bounds.width <= width + tolerance && bounds.height - leading * size <= height + tolerance;
    };

    measure();
    const double smallest = isFigure(characters) ? smallestSizeOfFigures : smallestSizeOfWords;
    // Lays out at least once, and always at the final size. A size of 20.5 goes to 20, then 19,
    // down to the smallest; one that starts below that isn't changed. A cut word counts as not
    // fitting.
    while (!(setLines() && fits()) && format.autoScale && size > smallest)
        size = std::max(std::ceil(size) - 1, smallest);
    // At the smallest size a text that fits only with a cut word is kept as it is.
    if (!format.autoScale || fits() || isFigure(characters))
        return;

    // The last line may lack its leading: with size 12, line height 14.4, leading 2.4 and height
    // 30, 32.4 / 14.4 gives 2 rows. At least one row is kept, however low the box.
    const double rows = std::floor((height + leading * size) / lineHeight);
    const Line& last = lines[std::clamp(rows, 1.0, 1.0 * lines.size()) - 1];
    std::size_t end = last.begin;
    // The dots' width is counted first, so what is kept leaves room for them.
    for (double pen = font.advance(ellipsis, format.bold) * size; end < last.end; ++end)
        if (pen += advances[end] * size; pen > width)
            break;
    while (end > last.begin && isBreakingBlank(characters[end - 1]))
        --end;
    // Drops all later lines too. From here on, indices belong to the shortened text, and `last`
    // ends with the coming setLines.
    characters.replace(end, characters.npos, 1, ellipsis);
    measure();
    setLines();
}

// False when a word had to be cut.
bool TextLayout::breakLines(const std::vector<double>& advances, double room) {
    const std::size_t count = characters.size();
    bool wordsWhole = true;
    lines.clear();
    for (std::size_t begin = 0;;) {
        // A lastBreak equal to begin means that none has been found in this line.
        std::size_t at = begin, lastBreak = begin;
        pens[at] = 0;
        for (; at < count && !isLineEnd(characters[at]); ++at) {
            if (at > begin && mayBreakBetween(characters[at - 1], characters[at]))
                lastBreak = at;
            pens[at + 1] = pens[at] + advances[at] * size;
            // The first character is placed even if it is too wide, or the loop would never
            // advance. Blanks may stick out of the box instead of wrapping.
            if (at > begin && pens[at + 1] > room && !isBreakingBlank(characters[at]))
                break;
        }

        std::size_t end = at, next = at + 1;
        if (at < count && !isLineEnd(characters[at])) {
            wordsWhole &= lastBreak > begin;
            end = next = lastBreak > begin ? lastBreak : cutOf(characters, begin, at);
            while (end > begin && isBreakingBlank(characters[end - 1]))
                --end;
        } else if (characters.compare(at, 2, U"\r\n") == 0) {
            // Both characters make one line end. The loop stopped at the first, so the second gets
            // its pen here.
            pens[next++] = pens[at];
        }
        // The width is stored because pens[end] turns to 0 if the next line begins there.
        lines.push_back({begin, end, 0, 0, pens[end]});
        // Passing the text's end takes a step beyond count, so "abc\n" still gets an empty second
        // line.
        if (next > count)
            return wordsWhole;
        begin = next;
    }
}

void TextLayout::align(const TextFormat& format, double width, double height) {
    linesInBox = 1;
    // With height 50 and line height 20, 2.5 * 20 still counts and 3.5 * 20 doesn't, so three
    // lines are in the box. Only these are aligned; centred, they start at (50 - 60) / 2 = -5, and
    // further lines follow below.
    while (linesInBox < lines.size() && (linesInBox + 0.5) * lineHeight <= height)
        ++linesInBox;

    const double top = (height - linesInBox * lineHeight) * shareBefore(format.vAlign);
    double widest = 0;
    for (std::size_t row = 0; row < lines.size(); ++row) {
        lines[row].x = (width - lines[row].width) * shareBefore(format.hAlign);
        lines[row].y = top + row * lineHeight;
        widest = std::max(widest, lines[row].width);
    }
    bounds = {(width - widest) * shareBefore(format.hAlign), top, widest,
              characters.empty() ? 0 : lines.size() * lineHeight};
}

Point TextLayout::caretAt(std::size_t index) const {
    index = std::min(index, characters.size());
    // The last line that begins at or before the index. The first begins at 0, so there is one,
    // provided the layout was made from a text.
    const Line& line = *std::prev(std::ranges::upper_bound(lines, index, {}, &Line::begin));
    return {line.x + pens[index], line.y};
}

std::size_t TextLayout::indexNear(Point point) const {
    // A point above all lines takes the first, one below them the last.
    const auto below = std::ranges::upper_bound(lines, point.y, {}, &Line::y);
    const Line& line = below == lines.begin() ? *below : *std::prev(below);
    // The end of a line that was wrapped without a blank is already the start of the next.
    const bool endsInNextLine = &line != &lines.back() && (&line + 1)->begin == line.end;
    std::size_t index = line.begin;
    // Passes each character whose middle lies left of the point: with pens 0, 10 and 20, x = 14
    // gives index 1. A line that ends where the next begins stops one earlier, so the caret
    // doesn't jump down.
    while (index + endsInNextLine < line.end && line.x + (pens[index] + pens[index + 1]) / 2 < point.x)
        ++index;
    return index;
}
