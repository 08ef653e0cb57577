/*
 * Makes, decodes, encodes and edits pictures whose colours are held multiplied by alpha. Encoded
 * bytes first pass a check of type and announced size; only then does SDL decode them, and the
 * result is brought to four bytes a pixel and multiplied. Encoding goes the other way on a copy,
 * dividing alpha out again and gathering the output in memory. Single pixels and pasted rows are
 * reached through one bounds-checked offset.
 */
#include "engine/texture/Picture.h"

#include <SDL_image.h>

#include <bit>
#include <climits>
#include <cstring>
#include <stdexcept>

static_assert(std::endian::native == std::endian::little, "a pixel's bytes are read as one ABGR number");

namespace {

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

constexpr std::string_view pngSignature = "\x89PNG\r\n\x1A\n", jpegSignature = "\xFF\xD8";

// Bytes past the end count as zero, so a header cut off before its size yields 0, which
// `fitsTexture` refuses.
std::size_t bigEndian(ByteView file, std::size_t offset, std::size_t length) {
    std::size_t value = 0;
    for (std::size_t index = offset; index < offset + length; ++index)
        value = value << 8 | (index < file.size() ? file[index] : 0);
    return value;
}

bool fitsTexture(std::size_t width, std::size_t height) {
    return width > 0 && height > 0 && width <= Picture::largestSide && height <= Picture::largestSide;
}

// Sizes are read before decoding, since a small file can announce gigabytes of pixels.
bool isFittingPng(ByteView file) {
    return asText(file).starts_with(pngSignature) && fitsTexture(bigEndian(file, 16, 4), bigEndian(file, 20, 4));
}

bool isFittingJpeg(ByteView file) {
    constexpr std::size_t fillByte = 0xFFFF, baselineFrame = 0xFFC0, progressiveFrame = 0xFFC2;
    if (!asText(file).starts_with(jpegSignature))
        return false;
    for (std::size_t offset = jpegSignature.size(); offset < file.size() && file[offset] == 0xFF;) {
        const std::size_t marker = bigEndian(file, offset, 2);
        // The frame header holds the height five bytes after the start of its marker and the width
        // seven bytes after.
        if (marker >= baselineFrame && marker <= progressiveFrame)
            return fitsTexture(bigEndian(file, offset + 7, 2), bigEndian(file, offset + 5, 2));
        // A segment's length counts its own two bytes but not the marker: a length of 16 moves on
        // by 18. Even a length of 0 moves on by 2, so the loop ends.
        offset += marker == fillByte ? 1 : 2 + bigEndian(file, offset + 2, 2);
    }
    return false;
}

std::size_t offsetOf(const Picture& picture, int x, int y) {
    if (x < 0 || y < 0 || x >= picture.width || y >= picture.height)
        throw std::out_of_range("a pixel outside the picture");
    return (static_cast<std::size_t>(y) * picture.width + x) * 4;
}

// Turns straight ARGB into the number whose bytes in memory are red, green, blue, alpha.
// 0x80FF0000 has alpha 128, so red becomes 255 * 128 / 255 = 128 and the result is 0x80000080.
std::uint32_t stored(std::uint32_t argb) {
    const std::uint32_t alpha = argb >> 24;
    const auto channel = [&](int shift) { return (argb >> shift & 0xFF) * alpha / 255; };
    return channel(16) | channel(8) << 8 | channel(0) << 16 | alpha << 24;
}

// SDL's write callback: `data1` points to the receiving bytes, and the result counts items, not
// bytes.
std::size_t appendTo(SDL_RWops* stream, const void* data, std::size_t size, std::size_t count) {
    auto& file = *static_cast<Bytes*>(stream->hidden.unknown.data1);
    const auto* bytes = static_cast<const std::uint8_t*>(data);
    file.insert(file.end(), bytes, bytes + size * count);
    return count;
}

} // namespace

Picture Picture::filled(int width, int height, std::uint32_t argb) {
    if (width < 0 || height < 0)
        throw std::invalid_argument("a picture cannot have a negative size");
    const std::size_t count = static_cast<std::size_t>(width) * height;
    Picture picture{width, height, Bytes(count * 4)};
    if (argb != 0 && count > 0)
        SDL_memset4(picture.pixels.data(), stored(argb), count);
    return picture;
}

std::optional<Picture> Picture::decode(ByteView file) {
    const char* type = isFittingPng(file) ? "PNG" : isFittingJpeg(file) ? "JPG" : nullptr;
    // SDL takes the length of a memory stream as an int.
    if (!type || file.size() > INT_MAX)
        return std::nullopt;
    SDL_RWops* stream = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
    Surface straight(IMG_LoadTyped_RW(stream, SDL_TRUE, type), SDL_FreeSurface);
    if (straight && straight->format->format != SDL_PIXELFORMAT_RGBA32)
        straight.reset(SDL_ConvertSurfaceFormat(straight.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!straight)
        return std::nullopt;

    // SDL multiplies only ARGB numbers, but treats the three colours alike.
    Picture picture = filled(straight->w, straight->h);
    // Both layouts keep alpha in the top byte, so naming ARGB only swaps red and blue, on the way
    // in and out alike. The surface's rows may be padded, hence its own pitch.
    SDL_PremultiplyAlpha(picture.width, picture.height, SDL_PIXELFORMAT_ARGB8888, straight->pixels, straight->pitch,
                         SDL_PIXELFORMAT_ARGB8888, picture.pixels.data(), picture.width * 4);
    return picture;
}

Bytes Picture::encodePng() const {
    Bytes straight = pixels;
    for (std::uint8_t *pixel = straight.data(), *end = pixel + straight.size(); pixel != end; pixel += 4) {
        // Rounds up, so that the rounding down in `stored` leads back to the same byte: 100 at
        // alpha 128 becomes 200, and 200 * 128 / 255 is 100 again. Alpha 0 would divide by zero,
        // and 255 changes nothing.
        for (int channel = 0, alpha = pixel[3]; channel < 3 && alpha != 0 && alpha != 255; ++channel)
            pixel[channel] = static_cast<std::uint8_t>(std::min(255, (pixel[channel] * 255 + alpha - 1) / alpha));
    }
    // The surface borrows the pixels of `straight`, which must outlive it.
    const Surface surface(
        SDL_CreateRGBSurfaceWithFormatFrom(straight.data(), width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);

    Bytes file;
    SDL_RWops stream{};
    stream.write = appendTo;
    stream.hidden.unknown.data1 = &file;
    if (!surface || IMG_SavePNG_RW(surface.get(), &stream, SDL_FALSE) != 0)
        throw std::runtime_error(std::string("cannot encode a picture: ") + SDL_GetError());
    return file;
}

std::uint32_t Picture::pixel(int x, int y) const {
    // Gives the multiplied colour, so it can differ from what `setPixel` was given: 0x80FF0000
    // reads back as 0x80800000.
    const std::uint8_t* at = &pixels[offsetOf(*this, x, y)];
    return std::uint32_t{at[3]} << 24 | at[0] << 16 | at[1] << 8 | at[2];
}

void Picture::setPixel(int x, int y, std::uint32_t argb) {
    const std::uint32_t value = stored(argb);
    std::memcpy(&pixels[offsetOf(*this, x, y)], &value, sizeof value);
}

void Picture::paste(int x, int y, const Picture& part) {
    // A part larger than the picture makes the difference negative, which no accepted x or y can
    // satisfy.
    if (x < 0 || y < 0 || x > width - part.width || y > height - part.height)
        throw std::out_of_range("a part that does not fit into the picture");
    // A part without width has no pixel for `offsetOf` to find, so it must not enter the loop.
    for (int row = 0; row < part.height && part.width > 0; ++row)
        std::memcpy(&pixels[offsetOf(*this, x, y + row)], &part.pixels[offsetOf(part, 0, row)], part.width * 4);
}
