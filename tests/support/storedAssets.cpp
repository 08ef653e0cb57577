/*
 * Makes small pictures in memory, as a PNG or as a KTX file, and hands their bytes to
 * putInStorage. The kind that assetFiles sees in the path decides between the two.
 */
#include "support/storedAssets.h"

#include "core/assets/assetFiles.h"
#include "engine/texture/Picture.h"
#include "support/scratch.h"

namespace {

// Every block is opaque and of the colour's upper four bits.
Bytes compressed(std::uint32_t width, std::uint32_t height, std::uint32_t argb) {
    constexpr std::uint32_t ETC2_RGBA8 = 0x9278, RGBA = 0x1908;
    // Repeats the upper four bits of a channel in both halves of the byte: 0xA5 gives 0xA and so
    // 0xAA.
    const auto twice = [argb](int shift) { return static_cast<std::uint8_t>((argb >> (shift + 4) & 0xF) * 0x11); };
    const Bytes block{0xFF, 0, 0, 0, 0, 0, 0, 0, twice(16), twice(8), twice(0), 0, 0, 0, 0, 0};
    // A block covers 4 x 4 pixels, and a started one counts whole: 10 x 4 pixels take 3 blocks,
    // which is 48 bytes.
    const std::uint32_t blocks = (width + 3) / 4 * ((height + 3) / 4);

    Bytes file{0xAB, 'K', 'T', 'X', ' ', '1', '1', 0xBB, '\r', '\n', 0x1A, '\n'};
    for (const std::uint32_t word :
         {0x04030201u, 0u, 1u, 0u, ETC2_RGBA8, RGBA, width, height, 0u, 0u, 1u, 1u, 0u, blocks * 16})
        for (int shift = 0; shift < 32; shift += 8)
            file.push_back(static_cast<std::uint8_t>(word >> shift));
    for (std::uint32_t i = 0; i < blocks; ++i)
        file.insert(file.end(), block.begin(), block.end());
    return file;
}

} // namespace

void putPicture(const std::string& path, int width, int height, std::uint32_t argb) {
    const bool isCompressed = assetFiles::kindOf(path) == assetFiles::Kind::CompressedTexture;
    putInStorage(path,
                 isCompressed ? compressed(width, height, argb) : Picture::filled(width, height, argb).encodePng());
}

void putAtlas(const std::string& picturePath, const std::string& frames) {
    putPicture(picturePath, 64, 64);
    // The description's path is derived from the picture's, so that a loader finds the two
    // together.
    putInStorage(assetFiles::descriptionOf(picturePath), "<TextureAtlas>" + frames + "</TextureAtlas>");
}
