// What the two kinds of coloured text share: a default size and colour, and taking a label's place.
// A block belongs to its parent; its children are one text field for each piece.
#pragma once

#include "core/color/colorMarkup.h"
#include "engine/display/Sprite.h"

class TextField;

class ColorBlock : public Sprite {
public:
    // Given a label, the block takes its place, font size, colour and width, empties it and joins its parent on top.
    explicit ColorBlock(TextField* label = nullptr, double hightGap = 3);

    // Changes show with the next text.
    int size = 18;
    std::uint32_t defColor = 0xFFFFFF;
    double _maxWidth = 1000;
    double _hightGap;

    double _width = 0; // of the widest line

    std::string text() const; // the pieces as shown, one after another

protected:
    void init() override;

    int sizeOf(const TextSegment& segment) const { return segment.size > 0 ? segment.size : size; }
    std::uint32_t colorOf(const TextSegment& segment) const { return segment.color ? segment.color : defColor; }
    void addPiece(const Ref<TextField>& piece, Point place);

private:
    Sprite* labelsParent = nullptr; // until `init`
};
