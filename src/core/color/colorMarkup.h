// Coloured text as plain values, and the markup that tables and notices write it in: pieces between "#", where
// "24xff00ff" (size, "x", colour) styles the text before it or, as the very first piece, the whole block.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct TextSegment {
    std::string text;
    std::uint32_t color = 0; // 0 takes the block's
    int size = 0;            // 0 or less takes the block's

    bool operator==(const TextSegment&) const = default;
};

struct ColorMarkup {
    std::optional<std::uint32_t> color;
    std::optional<int> size;
    std::vector<TextSegment> segments;
};

struct MarkupStyle {
    std::uint32_t color;
    int size;
};

ColorMarkup parseColorMarkup(std::string_view markup);
std::optional<MarkupStyle> markupStyleOf(std::string_view piece); // nothing for a piece that is text

// `LanguageConfig::phrase`, whose values keep their own colours.
std::vector<TextSegment> colorPhrase(std::string_view text, std::uint32_t color,
                                     const std::vector<TextSegment>& values);
