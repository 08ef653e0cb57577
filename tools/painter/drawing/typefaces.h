// Letters and emoji glyphs from the installed typefaces.
// Every thread opens its own faces.
#pragma once

#include "drawing/Layer.h"

#include <string>

struct Letter {
    Layer shape; // white, with the pen at (0, 0) on the base line
    double advance;
};

bool hasLetter(char32_t character);
Letter letterOf(char32_t character, double size);

// A line of letters, white, beginning at (0, 0) on the base line.
Layer letteringOf(const std::string& text, double size, double spacing);

// The emoji at its own size, without loose specks, cropped to its paint.
Layer glyphOf(const std::string& emoji);
