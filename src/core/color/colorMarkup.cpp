#include "core/color/colorMarkup.h"

#include "core/log/SLOG.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>

namespace {

// Markup also comes from the server and from other players, and every letter may cost a glyph of its size. The length
// counts bytes, because the letters that take several are the ones that seldom repeat.
constexpr std::size_t longestMarkup = 1500;
constexpr double largestSize = 120, largestSizeOfLongest = 30;

std::string_view cutToLength(std::string_view markup) {
    if (markup.size() <= longestMarkup)
        return markup;
    SLOG::WARN("a coloured text of " + std::to_string(markup.size()) + " bytes is cut short");
    std::size_t end = 0;
    for (std::size_t next = 0; next <= longestMarkup; utf::next(markup, next))
        end = next;
    return markup.substr(0, end);
}

// A shorter text may have larger letters, as long as they cover no more than those of the longest.
double largestSizeIn(std::string_view markup) {
    return largestSizeOfLongest * std::sqrt(double(longestMarkup) / double(markup.size()));
}

int allowedSize(int asked, double largest) {
    if (asked <= largest)
        return asked;
    SLOG::WARN("a coloured text's size of " + std::to_string(asked) + " is ignored");
    return 0;
}

} // namespace

std::optional<MarkupStyle> markupStyleOf(std::string_view piece) {
    if (std::ranges::count(piece, 'x') != 1)
        return std::nullopt;
    const std::size_t x = piece.find('x');
    if (x > 0 && piece.find_first_not_of(' ') == x) // a count behind a coloured name: " x60"
        return std::nullopt;
    const double size = parseNumber(piece.substr(0, x));
    const double color = parseNumber("0" + std::string(piece.substr(x)));
    if (std::isnan(size) || std::isnan(color))
        return std::nullopt;
    return MarkupStyle{toUint32(color), allowedSize(toInt32(size), largestSize)};
}

ColorMarkup parseColorMarkup(std::string_view markup) {
    markup = cutToLength(markup);
    ColorMarkup read;
    const std::size_t first = markup.empty() || markup.starts_with('#') ? 1 : 0;
    for (std::size_t begin = first, end; begin <= markup.size(); begin = end + 1) {
        end = std::min(markup.find('#', begin), markup.size());
        const std::string_view piece = markup.substr(begin, end - begin);
        std::optional<MarkupStyle> style = markupStyleOf(piece);
        if (style)
            style->size = allowedSize(style->size, largestSizeIn(markup));
        if (!style) {
            read.segments.push_back({std::string(piece)});
        } else if (begin == first) {
            read.color = style->color;
            if (style->size > 0)
                read.size = style->size;
        } else if (!read.segments.empty()) {
            read.segments.back().color = style->color;
            if (style->size > 0)
                read.segments.back().size = style->size;
        }
    }
    return read;
}

std::vector<TextSegment> colorPhrase(std::string_view text, std::uint32_t color,
                                     const std::vector<TextSegment>& values) {
    std::vector<TextSegment> segments;
    for (const auto& [words, value] : LanguageConfig::partsOf(LanguageConfig::phrase(text), values.size())) {
        if (!words.empty())
            segments.push_back({words, color});
        if (value)
            segments.push_back(values[*value]);
    }
    return segments;
}
