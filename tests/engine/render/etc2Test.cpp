// The decoder against a graphics driver that knows the format.
#include "engine/texture/etc2.h"
#include "engine/display/Image.h"
#include "engine/texture/Texture.h"
#include "support/EngineTest.h"

#include <gtest/gtest.h>

#include <cstring>
#include <random>

namespace {

constexpr int side = 128;
// A block of 16 bytes covers 4 x 4 pixels, one byte for each pixel, so a picture has side * side
// bytes. Its second half, from colorPart on, holds the colour.
constexpr std::size_t blockBytes = 16, colorPart = 8;

class Etc2 : public EngineTest {
protected:
    static Bytes randomBlocks() {
        // The fixed seed gives the same blocks in every run, so a failing pixel can be found
        // again.
        std::mt19937 random(5);
        Bytes blocks(side * side);
        std::ranges::generate(blocks, [&] { return static_cast<std::uint8_t>(random()); });
        return blocks;
    }

    // Puts the blocks behind a header with their size and lets the driver decode them on the
    // stage. The last word of the header must be the number of bytes that follow.
    Picture asDrawn(const Bytes& blocks) {
        const std::uint32_t header[] = {0x04030201, 0, 1, 0, 0x9278, 0x1908, side, side, 0, 0, 1, 1, 0, side * side};
        Bytes file(12 + sizeof header);
        std::memcpy(file.data(), "\xABKTX 11\xBB\r\n\x1A\n", 12);
        std::memcpy(&file[12], header, sizeof header);
        file.insert(file.end(), blocks.begin(), blocks.end());
        stage.add<Image>(Texture::fromKtx(file));
        return screenshot();
    }

    static int channel(std::uint32_t argb, int shift) { return static_cast<int>(argb >> shift & 0xFF); }
};

} // namespace

TEST_F(Etc2, HasTheDriversColours) {
    const Bytes blocks = randomBlocks();
    const Picture drawn = asDrawn(blocks), decoded = etc2::decode(side, side, blocks);
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x)
            ASSERT_EQ(drawn.pixel(x, y) & 0xFFFFFF, decoded.pixel(x, y) & 0xFFFFFF) << x << ", " << y;
}

TEST_F(Etc2, HasTheDriversAlpha) {
    // Over white, a nearly black picture shows its alpha as darkness: alpha 200 leaves 255 - 200 =
    // 55 in the green channel. The tolerance of 3 covers the rest of colour in the blocks.
    stage.setColor(0xFFFFFF);
    Bytes blocks = randomBlocks();
    for (std::size_t block = 0; block < blocks.size(); block += blockBytes)
        std::fill_n(&blocks[block + colorPart], colorPart, 0); // nearly black
    const Picture drawn = asDrawn(blocks), decoded = etc2::decode(side, side, blocks);
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x)
            ASSERT_NEAR(channel(drawn.pixel(x, y), 8), 255 - channel(decoded.pixel(x, y), 24), 3) << x << ", " << y;
}
