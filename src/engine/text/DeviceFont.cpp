/*
 * Draws letters of an outline font with FreeType for the pixels they will cover. picture() places
 * the pen on the screen's grid and asks the face for a glyph of that size, quarter pixel and
 * weight; the face takes it from the glyph pages or renders and adds it. Advances come from the
 * unscaled outlines instead, so a layout doesn't depend on the grid.
 */
#include "engine/text/DeviceFont.h"

#include "engine/base/singleton.h"
#include "engine/files/Folders.h"
#include "engine/text/GlyphPages.h"
#include "engine/texture/Picture.h"

#include <ft2build.h>
#include FT_ADVANCES_H
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

constexpr double boldGrowth = 1.0 / 28;  // of the size
constexpr double largestPixelSize = 256; // larger letters are stretched from this size
constexpr double thriftyPixelSize = 24;  // and from this one while glyph pages are scarce
constexpr int sizeSteps = 8;             // for each pixel of the size
constexpr int penSteps = 4;              // places between two pixels, so that small letters are evenly spaced
constexpr int onePixel = 64;             // as FreeType counts
constexpr int margin = 1;                // clear pixels round a glyph, for smoothing while it moves

struct GlyphKind {
    char32_t character;
    int sizeStep, penStep;
    bool bold;

    // Size 12 is step 96; with pen step 2 and bold the lower half is (96 * 4 + 2) * 2 + 1 = 773.
    // penStep must stay below penSteps, or two kinds would share a key.
    std::uint64_t key() const { return std::uint64_t{character} << 32 | (sizeStep * penSteps + penStep) << 1 | bold; }
};

// All four bytes of a pixel get the coverage, which is white already multiplied by its alpha, so
// that a colour can tint it. A blank gives an empty picture.
Picture whiteWithAlpha(const FT_Bitmap& coverage) {
    if (coverage.width == 0 || coverage.rows == 0)
        return {};
    const int width = coverage.width, height = coverage.rows;
    Picture picture = Picture::filled(width + 2 * margin, height + 2 * margin);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            std::fill_n(&picture.pixels[((y + margin) * picture.width + x + margin) * 4], 4,
                        coverage.buffer[y * coverage.pitch + x]);
    return picture;
}

} // namespace

class DeviceFont::Face {
public:
    Face() {
        if (FT_Init_FreeType(&library) != 0)
            throw std::runtime_error("The font library cannot start");
        const std::string installed = Folders::getInstance().install + "fonts/device.ttc";
        if (!open(installed.c_str()) && !open(CORVALLIN_DEVICE_FONT)) {
            // The destructor doesn't run when the constructor throws.
            FT_Done_FreeType(library);
            throw std::runtime_error("The device font cannot be read: " + installed);
        }
    }
    ~Face() { FT_Done_FreeType(library); }

    double ascent() const { return double(face->ascender) / face->units_per_EM; }
    double descent() const { return -double(face->descender) / face->units_per_EM; }

    double advance(char32_t character) {
        const auto [entry, isNew] = advances.try_emplace(character);
        FT_Fixed units = 0;
        // A failure leaves 0 in the table, so it isn't tried again.
        if (isNew && FT_Get_Advance(face, FT_Get_Char_Index(face, character), FT_LOAD_NO_SCALE, &units) == 0)
            entry->second = double(units) / face->units_per_EM;
        return entry->second;
    }

    double largestGlyph() const { return pages.scarce() ? thriftyPixelSize : largestPixelSize; }

    const GlyphPages::Glyph& glyph(const GlyphKind& kind) {
        if (const GlyphPages::Glyph* known = pages.find(kind.key()))
            return *known;
        // Not stored, unlike a failed rendering, so the glyph is tried again once pages have been
        // freed.
        static const GlyphPages::Glyph leftOut;
        if (pages.exhausted())
            return leftOut;
        if (!render(kind))
            return pages.add(kind.key(), {}, {});
        const FT_GlyphSlot slot = face->glyph;
        // FreeType counts `bitmap_top` upwards, while places here go down: left 1 and top 9 give
        // the offset (0, -10).
        return pages.add(kind.key(), whiteWithAlpha(slot->bitmap),
                         {double(slot->bitmap_left - margin), double(-slot->bitmap_top - margin)});
    }

private:
    bool open(const char* path) { return FT_New_Face(library, path, 0, &face) == 0 && FT_IS_SCALABLE(face); }

    // Light hinting moves outlines only up and down, so the widths stay those that the layout counted with.
    bool render(const GlyphKind& kind) {
        // In 64ths of a pixel: step 96 gives 768, which is 12 pixels, as 72 dots per inch make a
        // point one pixel.
        const FT_F26Dot6 size = kind.sizeStep * onePixel / sizeSteps;
        if (FT_Set_Char_Size(face, 0, size, 72, 72) != 0 ||
            FT_Load_Char(face, kind.character, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) != 0)
            return false;
        FT_Outline& outline = face->glyph->outline;
        // At 28 pixels this adds one pixel in width, the same that advance() adds, and half of one
        // in height.
        if (kind.bold)
            FT_Outline_EmboldenXY(&outline, std::lround(size * boldGrowth), std::lround(size * boldGrowth / 2));
        FT_Outline_Translate(&outline, kind.penStep * onePixel / penSteps, 0);
        return FT_Render_Glyph(face->glyph, FT_RENDER_MODE_LIGHT) == 0;
    }

    FT_Library library = nullptr;
    FT_Face face = nullptr;
    std::unordered_map<char32_t, double> advances;
    GlyphPages pages;
};

DeviceFont::DeviceFont() : face(std::make_unique<Face>()) {}

DeviceFont::~DeviceFont() = default;

DeviceFont& DeviceFont::getInstance() {
    static auto& instance = forever(new DeviceFont);
    return instance;
}

double DeviceFont::lineHeight() const {
    return face->ascent() + face->descent();
}

double DeviceFont::baseline() const {
    return face->ascent();
}

double DeviceFont::advance(char32_t character, bool bold) const {
    const double plain = face->advance(character);
    // Characters without width, such as combining marks, must stay so.
    return bold && plain > 0 ? plain + boldGrowth : plain;
}

GlyphPicture DeviceFont::picture(char32_t character, Point pen, double size, bool bold, const PixelGrid& grid) const {
    // Size 100 on a grid of scale 4 would need 400 pixels; with the larger limit the scale becomes
    // 2.56, the glyph is drawn at 256 and `place` stretches it.
    const double scale = std::min(grid.scale, face->largestGlyph() / size);
    // A pen at 10.3 goes to 10.25: column 10, pen step 1. Rows are whole, so the letters of a line
    // share one baseline.
    const double column = std::round((pen.x * scale + grid.offset.x) * penSteps) / penSteps;
    const double row = std::round(pen.y * scale + grid.offset.y);
    // Written so that NaN ends here too. What is too small to draw may show on another grid, hence
    // the flag.
    if (!(size * scale >= 1) || !std::isfinite(column))
        return {.madeForGrid = true};

    const GlyphPages::Glyph& glyph = face->glyph({.character = character,
                                                  .sizeStep = int(std::lround(size * scale * sizeSteps)),
                                                  .penStep = int((column - std::floor(column)) * penSteps),
                                                  .bold = bold});
    const Rect place{(std::floor(column) + glyph.offset.x - grid.offset.x) / scale,
                     (row + glyph.offset.y - grid.offset.y) / scale, glyph.source.width / scale,
                     glyph.source.height / scale};
    return {glyph.page, glyph.source, place, true};
}
