// Coloured lines, one under the other, each of one segment and never wrapped.
// `make<ColorTxt2>(label.get())` stands in for a label of a layout.
#pragma once

#include "core/color/ColorBlock.h"

class ColorTxt2 : public ColorBlock {
public:
    using ColorBlock::ColorBlock;

    void setTxtArr(const std::vector<TextSegment>& segments);
};
