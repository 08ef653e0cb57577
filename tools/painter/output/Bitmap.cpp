/*
 * Turns drawn layers into eight-bit pixels and those into the bytes of a file. A layer's
 * floating-point colours are divided by their alpha on the way in; after that a bitmap can be
 * measured, cut and encoded without changing it.
 */
#include "output/Bitmap.h"

#include "core/assets/assetFiles.h"
#include "output/compressedTexture.h"

#include <stb/stb_image_write.h>
#include <stdexcept>

namespace {

constexpr int channels = 4, jpegQuality = 93;

// Rounds to the nearest step: 0.5 gives 127.5 + 0.5 = 128.
std::uint8_t byteOf(float share) {
    return static_cast<std::uint8_t>(std::clamp(share, 0.f, 1.f) * 255 + 0.5f);
}

// The encoder may call this several times for one file, so it adds to the string instead of
// replacing it.
void append(void* file, void* bytes, int size) {
    static_cast<std::string*>(file)->append(static_cast<const char*>(bytes), static_cast<std::size_t>(size));
}

} // namespace

Bitmap::Bitmap(int width, int height)
    : width(width), height(height), pixels(static_cast<std::size_t>(width * height)) {}

Bitmap::Bitmap(const Layer& layer) : Bitmap(layer.area().width(), layer.area().height()) {
    area().forEach([&](int x, int y) {
        const Colour colour = layer.get(layer.area().left + x, layer.area().top + y);
        // Where alpha rounds to 0 the pixel stays all zero. That avoids a division by zero and
        // lets clear pixels compare equal.
        if (const auto alpha = byteOf(colour.a))
            at(x, y) = {byteOf(colour.r / colour.a), byteOf(colour.g / colour.a), byteOf(colour.b / colour.a), alpha};
    });
}

Area Bitmap::paintedArea() const {
    Area painted;
    area().forEach([&](int x, int y) {
        if (at(x, y)[3] > 0 && !painted.contains(x, y))
            painted = painted.joined({x, y, x + 1, y + 1});
    });
    return painted;
}

Bitmap Bitmap::cut(const Area& part) const {
    Bitmap result(part.width(), part.height());
    // What lies outside the picture stays clear, which compressTexture() needs for blocks across
    // the right and bottom edges.
    part.within(area()).forEach([&](int x, int y) { result.at(x - part.left, y - part.top) = at(x, y); });
    return result;
}

std::string Bitmap::encodeFor(const std::string& fileName) const {
    if (fileName.ends_with(assetFiles::COMPRESSED_TEXTURE_ENDING))
        return compressTexture(*this);
    std::string file;
    if (fileName.ends_with(".png"))
        stbi_write_png_to_func(append, &file, width, height, channels, pixels.data(), 0);
    else if (fileName.ends_with(".jpg"))
        stbi_write_jpg_to_func(append, &file, width, height, channels, pixels.data(), jpegQuality);
    // An unknown ending and a failed encoder both end here, with nothing appended.
    if (file.empty())
        throw std::runtime_error("can't be written as " + fileName);
    return file;
}
