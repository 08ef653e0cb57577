#include "core/color/ColorTxt2.h"

#include "engine/text/TextField.h"

void ColorTxt2::setTxtArr(const std::vector<TextSegment>& segments) {
    removeChildren();
    double top = 0;
    for (const TextSegment& segment : segments) {
        const auto line = make<TextField>(0, 0, segment.text, gameFontName, sizeOf(segment), colorOf(segment), true);
        addPiece(line, {0, top});
        top += line->textHeight() + _hightGap;
    }
}
