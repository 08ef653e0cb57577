// The font that shows whatever is typed or sent: `fonts/device.ttc` of the installation, else the one the build found.
// Glyphs are drawn for the very pixels they will cover, onto pages that outlive a lost graphics context.
#pragma once

#include "engine/text/Font.h"

class DeviceFont : public Font {
public:
    static DeviceFont& getInstance(); // throws when neither font file can be read

    double lineHeight() const override;
    double baseline() const override;
    double advance(char32_t character, bool bold) const override;
    GlyphPicture picture(char32_t character, Point pen, double size, bool bold, const PixelGrid& grid) const override;

private:
    DeviceFont();
    ~DeviceFont() override;

    class Face;
    std::unique_ptr<Face> face;
};
