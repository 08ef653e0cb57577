/*
 * Adds a laid-out text to a batch glyph by glyph, with pens put on the baseline, and tells whether
 * the result depends on the pixel grid.
 */
#include "engine/text/Font.h"

#include "engine/display/QuadBatch.h"
#include "engine/text/TextLayout.h"

bool Font::draw(QuadBatch& batch, const TextLayout& layout, const TextFormat& format, const PixelGrid& grid) const {
    bool madeForGrid = false;
    for (const TextLayout::Line& line : std::span(layout.lines).first(layout.linesInBox))
        for (std::size_t at = line.begin; at < line.end; ++at) {
            if (layout.characters[at] <= ' ')
                continue;
            const Point pen{line.x + layout.pens[at], line.y + baseline() * layout.size};
            const GlyphPicture glyph = picture(layout.characters[at], pen, layout.size, format.bold, grid);
            if (glyph.texture)
                batch.addRegion(glyph.texture, glyph.source, glyph.place, format.color);
            // Counted for blanks too, as a glyph too small for this grid may show on another.
            madeForGrid |= glyph.madeForGrid;
        }
    return madeForGrid;
}
