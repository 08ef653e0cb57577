#include "core/color/TextFieldC.h"

#include <algorithm>

void TextFieldC::setFontName(std::string_view value) {
    constexpr double reduction = 4, smallestSize = 2;
    TextField::setFontSize(value == deviceFontName ? std::max(askedSize - reduction, smallestSize) : askedSize);
    TextField::setFontName(value);
}

void TextFieldC::setFontSize(double value) {
    askedSize = value;
    TextField::setFontSize(value);
}
