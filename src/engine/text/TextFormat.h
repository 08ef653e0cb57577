// How a text is set in its box. A plain value.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

enum class HAlign { left, center, right };
enum class VAlign { top, center, bottom };

// By the words of layout files. Any other word gives left, or top.
HAlign hAlignNamed(std::string_view name);
VAlign vAlignNamed(std::string_view name);

constexpr std::string_view deviceFontName = "Verdana";
constexpr std::string_view gameFontName = "QL_Font";

struct TextFormat {
    std::string fontName{deviceFontName}; // every name without a registered bitmap font means the device font
    double size = 12;
    std::uint32_t color = 0x000000;
    bool bold = false; // a bitmap font has one weight only
    HAlign hAlign = HAlign::center;
    VAlign vAlign = VAlign::center;
    bool wordWrap = true;
    bool autoScale = false; // shrinks the font until the text fits the box both ways

    bool operator==(const TextFormat&) const = default;
};
