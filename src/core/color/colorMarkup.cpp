#include "core/color/colorMarkup.h"

#include "core/log/SLOG.h"
#include "engine/base/numbers.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>

namespace {

// Markup also comes from the server and from other players, and every letter costs a glyph of its size.
constexpr int largestSize = 120;
constexpr std::size_t longestMarkup = 2000;

std::string_view cutToLength(std::string_view markup) {
    const std::string_view kept = utf::first(markup, longestMarkup);
    if (kept.size() < markup.size())
        SLOG::WARN("a coloured text of " + std::to_string(markup.size()) + " bytes is cut short");
    return kept;
}

int allowedSize(int asked) {
    if (asked <= largestSize)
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
    return MarkupStyle{toUint32(color), allowedSize(toInt32(size))};
}

ColorMarkup parseColorMarkup(std::string_view markup) {
    markup = cutToLength(markup);
    ColorMarkup read;
    const std::size_t first = markup.empty() || markup.starts_with('#') ? 1 : 0;
    for (std::size_t begin = first, end; begin <= markup.size(); begin = end + 1) {
        end = std::min(markup.find('#', begin), markup.size());
        const std::string_view piece = markup.substr(begin, end - begin);
        const std::optional<MarkupStyle> style = markupStyleOf(piece);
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
