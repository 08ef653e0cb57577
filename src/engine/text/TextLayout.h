// Where the characters of a text stand in a box: broken into lines, aligned and, if asked for, shrunk. A plain value.
// Lines break at line ends, after blanks and hyphens, beside Chinese characters, and inside a word wider than the box.
#pragma once

#include "engine/base/geometry.h"
#include "engine/text/TextFormat.h"

#include <vector>

class Font;

struct TextLayout {
    struct Line {
        std::size_t begin, end; // without the line end or the blanks at which it was wrapped
        double x, y, width;
    };

    TextLayout() = default;
    TextLayout(std::string_view text, const Font& font, const TextFormat& format, double width, double height);

    // The place before a character, or behind the last one: the top of a caret standing there.
    Point caretAt(std::size_t index) const;
    std::size_t indexNear(Point point) const;

    std::u32string characters;
    std::vector<double> pens;   // for each character and the text's end: its distance from the start of its line
    std::vector<Line> lines;    // an empty text has one empty line
    std::size_t linesInBox = 0; // those whose middle lies inside the box; the first always counts
    double size = 0;            // after shrinking
    double lineHeight = 0;
    Rect bounds; // of all lines; without a size for an empty text

private:
    bool breakLines(const std::vector<double>& advances, double room);
    void align(const TextFormat& format, double width, double height);
};

// Whether a line may be wrapped between these two.
bool mayBreakBetween(char32_t before, char32_t after);
