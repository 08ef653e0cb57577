/*
 * Checks the leading bytes, the header and then the level's length, and gives a view of the blocks
 * only when all of them agree; otherwise the result is nullopt. The header is copied out, not
 * cast, because the bytes need not be aligned for it.
 */
#include "engine/texture/ktx.h"

#include "engine/texture/Picture.h"

#include <cstring>

namespace {

constexpr std::string_view identifier = "\xABKTX 11\xBB\r\n\x1A\n";
constexpr std::uint32_t nativeByteOrder = 0x04030201, etc2WithAlpha = 0x9278;
constexpr std::size_t blockSide = 4, blockBytes = 16;

struct Header {
    char identifier[12];
    std::uint32_t byteOrder, type, typeSize, format, internalFormat, baseFormat;
    std::uint32_t width, height, depth, arrayElements, faces, levels, keyValueBytes;
};

bool isUsable(const Header& header) {
    const auto fits = [](std::uint32_t side) { return side > 0 && side <= Picture::largestSide; };
    return header.byteOrder == nativeByteOrder && header.internalFormat == etc2WithAlpha && fits(header.width) &&
           fits(header.height) && header.depth == 0 && header.arrayElements == 0 && header.faces == 1;
}

std::size_t blocksAlong(std::uint32_t side) {
    // Rounds up, since a partly covered block is stored whole: 5 pixels give (5 + 3) / 4 = 2
    // blocks.
    return (side + blockSide - 1) / blockSide;
}

} // namespace

std::optional<ktx::Level> ktx::read(ByteView file) {
    Header header;
    if (file.size() < sizeof header || !asText(file).starts_with(identifier))
        return std::nullopt;
    std::memcpy(&header, file.data(), sizeof header);
    // The size check above keeps this subtraction from going below zero.
    if (!isUsable(header) || header.keyValueBytes > file.size() - sizeof header)
        return std::nullopt;

    const ByteView level = file.subspan(sizeof header + header.keyValueBytes);
    const std::size_t size = blocksAlong(header.width) * blocksAlong(header.height) * blockBytes;
    std::uint32_t announced = 0;
    // A level of 5 by 5 pixels needs 4 bytes for its length and 2 * 2 * 16 = 64 for its blocks.
    if (level.size() < sizeof announced + size)
        return std::nullopt;
    std::memcpy(&announced, level.data(), sizeof announced);
    if (announced != size)
        return std::nullopt;
    return Level{static_cast<int>(header.width), static_cast<int>(header.height),
                 level.subspan(sizeof announced, size)};
}
