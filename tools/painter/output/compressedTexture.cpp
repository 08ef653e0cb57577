/*
 * Compresses a bitmap to ETC2 with alpha in a KTX container. Each block of 4 x 4 pixels becomes 16
 * bytes, eight for alpha, found here by trying all tables, then eight for colour from the ETC1
 * encoder. The header goes in front, once the size of the data is known.
 */
#include "output/compressedTexture.h"

#include <android/ETC1/etc1.h>
#include <climits>

namespace {

constexpr int side = compressedBlockSide, blockPixels = side * side, blockBytes = 16;

using Alphas = std::array<int, blockPixels>; // column by column, as the format counts

// The order within a row matters: a step's position is what gets stored, and compressAlphas()
// takes column 3 for the lowest and column 7 for the highest.
constexpr int alphaSteps[16][8] = {
    {-3, -6, -9, -15, 2, 5, 8, 14}, {-3, -7, -10, -13, 2, 6, 9, 12}, {-2, -5, -8, -13, 1, 4, 7, 12},
    {-2, -4, -6, -13, 1, 3, 5, 12}, {-3, -6, -8, -12, 2, 5, 7, 11},  {-3, -7, -9, -11, 2, 6, 8, 10},
    {-4, -7, -8, -11, 3, 6, 7, 10}, {-3, -5, -8, -11, 2, 4, 7, 10},  {-2, -6, -8, -10, 1, 5, 7, 9},
    {-2, -5, -8, -10, 1, 4, 7, 9},  {-2, -4, -8, -10, 1, 3, 7, 9},   {-2, -5, -7, -10, 1, 4, 6, 9},
    {-3, -4, -7, -10, 2, 3, 6, 9},  {-1, -2, -3, -10, 0, 1, 2, 9},   {-4, -6, -8, -9, 3, 5, 7, 8},
    {-3, -5, -7, -9, 2, 4, 6, 8}};

// The error starts at the maximum so that the first real attempt replaces it.
struct AlphaBlock {
    std::uint64_t bits = 0;
    int error = INT_MAX;
};

// Fills 64 bits from the top: 8 for the base, 4 for the multiplier, 4 for the table, then 3 for
// each of 16 pixels. With base 100, multiplier 2 and table 0, an alpha of 111 takes step 5 at
// position 5, giving 110 and a miss of 1.
AlphaBlock fitAlphas(const Alphas& alphas, int base, int multiplier, int table) {
    AlphaBlock block{static_cast<std::uint64_t>(base << 8 | multiplier << 4 | table), 0};
    for (const int alpha : alphas) {
        const auto miss = [&](int step) { return std::abs(std::clamp(base + step * multiplier, 0, 255) - alpha); };
        const int* nearest = std::ranges::min_element(alphaSteps[table], {}, miss);
        block.bits = block.bits << 3 | static_cast<std::uint64_t>(nearest - alphaSteps[table]);
        // A haze where the picture is clear shows more than a wrong step inside it.
        block.error += miss(*nearest) * miss(*nearest) * (alpha == 0 ? 16 : 1);
    }
    return block;
}

std::uint64_t compressAlphas(const Alphas& alphas) {
    const auto [low, high] = std::ranges::minmax(alphas);
    AlphaBlock best;
    for (int table = 0; table < 16 && best.error > 0; ++table) {
        const int lowest = alphaSteps[table][3], highest = alphaSteps[table][7];
        // The division rounds down, so the next multiplier is tried too. For alphas from 0 to 255
        // and table 0, 255 / 29 gives 8, which spans only 232. With 9 the base is (255 + 9) / 2 =
        // 132, and both ends are reached by clamping.
        for (const int extra : {0, 1}) {
            const int multiplier = std::clamp((high - low) / (highest - lowest) + extra, 1, 15);
            const int base = std::clamp((low + high - (lowest + highest) * multiplier) / 2, 0, 255);
            if (const auto block = fitAlphas(alphas, base, multiplier, table); block.error < best.error)
                best = block;
        }
    }
    return best.bits;
}

std::string compressBlock(const Bitmap& block) {
    Alphas alphas;
    etc1_byte colours[ETC1_DECODED_BLOCK_SIZE];
    block.area().forEach([&](int x, int y) {
        const auto& pixel = block.at(x, y);
        // Alphas go column by column, colours row by row: pixel (2, 1) is alpha 9 but colour 6.
        // The colours are multiplied by alpha, with 127 added to round.
        alphas[x * side + y] = pixel[3];
        for (int channel = 0; channel < 3; ++channel)
            colours[(y * side + x) * 3 + channel] = static_cast<etc1_byte>((pixel[channel] * pixel[3] + 127) / 255);
    });
    etc1_byte bytes[blockBytes];
    const auto alphaBits = compressAlphas(alphas);
    // The highest byte goes first, so the base leads the block.
    for (int i = 0; i < 8; ++i)
        bytes[i] = static_cast<etc1_byte>(alphaBits >> (56 - 8 * i));
    etc1_encode_block(colours, 0xFFFF, bytes + 8);
    return {std::begin(bytes), std::end(bytes)};
}

std::string headerOf(const Bitmap& bitmap, int dataSize) {
    constexpr int byteOrder = 0x04030201, etc2WithAlpha = 0x9278, rgba = 0x1908;
    constexpr int noType = 0, typeSize = 1, noFormat = 0, noDepth = 0, noArray = 0, faces = 1, levels = 1, noKeys = 0;
    std::string header = "\xABKTX 11\xBB\r\n\x1A\n";
    // Each number is written lowest byte first, so byteOrder comes out as 1, 2, 3, 4 and tells a
    // reader the order of the rest. The size of the data must stand last, right before the data.
    for (const int field : {byteOrder, noType, typeSize, noFormat, etc2WithAlpha, rgba, bitmap.width, bitmap.height,
                            noDepth, noArray, faces, levels, noKeys, dataSize})
        for (int shift = 0; shift < 32; shift += 8)
            header += static_cast<char>(field >> shift);
    return header;
}

} // namespace

std::string compressTexture(const Bitmap& bitmap) {
    // Made once and reused, as clear blocks all compress alike: their colours are multiplied by an
    // alpha of 0.
    const std::string clearBlock = compressBlock(Bitmap(side, side));
    std::string data;
    for (int y = 0; y < bitmap.height; y += side)
        for (int x = 0; x < bitmap.width; x += side) {
            // A width of 10 takes blocks at 0, 4 and 8, and cut() leaves the last two columns
            // clear. The header still names the true width.
            const Bitmap block = bitmap.cut({x, y, x + side, y + side});
            data += block.paintedArea().empty() ? clearBlock : compressBlock(block);
        }
    return headerOf(bitmap, static_cast<int>(data.size())) + data;
}
