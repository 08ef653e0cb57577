// What laying out and drawing ask of a typeface. Measures are given for size 1 and grow in proportion, so a text
// breaks at the same places in every window. Bitmap fonts belong to the registry in `fonts.h`.
#pragma once

#include "engine/base/Owner.h"
#include "engine/base/geometry.h"

class QuadBatch;
class Texture;
struct TextFormat;
struct TextLayout;

// How a text's coordinates lie on the screen's pixels: pixel = place * scale + offset, whole pixels aside.
struct PixelGrid {
    double scale = 1;
    Point offset;

    bool operator==(const PixelGrid&) const = default;
};

struct GlyphPicture {
    Ref<Texture> texture; // null for a blank
    Rect source, place;
    bool madeForGrid = false;
};

class Font : public Owner {
public:
    virtual double lineHeight() const = 0;
    virtual double baseline() const = 0; // from the top of the line
    virtual double advance(char32_t character, bool bold) const = 0;

    // `pen` lies on the baseline.
    virtual GlyphPicture picture(char32_t character, Point pen, double size, bool bold,
                                 const PixelGrid& grid) const = 0;

    // Adds the lines that lie in the box. True when some glyph would have to be made again for another grid.
    bool draw(QuadBatch& batch, const TextLayout& layout, const TextFormat& format, const PixelGrid& grid) const;
};
