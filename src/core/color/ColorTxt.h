// Text that mixes colours and sizes, set from left to right. A block narrower than the stage wraps at `_maxWidth`.
// `make<ColorTxt>(label.get())` stands in for a label of a layout.
#pragma once

#include "core/color/ColorBlock.h"
#include "engine/text/TextFormat.h"

class ColorTxt : public ColorBlock {
public:
    using ColorBlock::ColorBlock;

    void setTxt(std::string_view markup); // see `colorMarkup.h`
    void setTxtArr(const std::vector<TextSegment>& segments);

    // What `setTxt` puts back into `size` and `defColor` before it reads its markup.
    int _oldSize = size;
    std::uint32_t _oldColor = defColor;

    std::string fontName{gameFontName}; // the player's own name is always set in the game's font
    int _row = 1;                       // how many lines there are

private:
    std::vector<std::size_t> lineStarts(const std::vector<TextSegment>& segments) const;
};
