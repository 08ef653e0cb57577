/*
 * Decodes ETC2 blocks with alpha into a picture on the processor. Each block of 4 x 4 pixels takes
 * 16 bytes, eight for alpha and eight for colour, and both halves are read as 64-bit numbers cut
 * into fields. For each pixel the colour half is sorted into one of four modes, whose results may
 * leave the range of a byte and are clamped only when written. Colours are written as the blocks
 * hold them, without multiplying by alpha.
 */
#include "engine/texture/etc2.h"

#include <algorithm>

namespace {

constexpr int side = 4; // of a block
constexpr std::size_t halfBlock = 8;

constexpr int alphaSteps[16][8] = {
    {-3, -6, -9, -15, 2, 5, 8, 14}, {-3, -7, -10, -13, 2, 6, 9, 12}, {-2, -5, -8, -13, 1, 4, 7, 12},
    {-2, -4, -6, -13, 1, 3, 5, 12}, {-3, -6, -8, -12, 2, 5, 7, 11},  {-3, -7, -9, -11, 2, 6, 8, 10},
    {-4, -7, -8, -11, 3, 6, 7, 10}, {-3, -5, -8, -11, 2, 4, 7, 10},  {-2, -6, -8, -10, 1, 5, 7, 9},
    {-2, -5, -8, -10, 1, 4, 7, 9},  {-2, -4, -8, -10, 1, 3, 7, 9},   {-2, -5, -7, -10, 1, 4, 6, 9},
    {-3, -4, -7, -10, 2, 3, 6, 9},  {-1, -2, -3, -10, 0, 1, 2, 9},   {-4, -6, -8, -9, 3, 5, 7, 8},
    {-3, -5, -7, -9, 2, 4, 6, 8},
};
constexpr int lightSteps[8][2] = {{2, 8}, {5, 17}, {9, 29}, {13, 42}, {18, 60}, {24, 80}, {33, 106}, {47, 183}};
constexpr int distances[8] = {3, 6, 11, 16, 23, 32, 41, 64};

struct Color {
    int red, green, blue;

    Color operator+(int light) const { return {red + light, green + light, blue + light}; }
};

struct Pixel {
    int x, y;

    int number() const { return x * side + y; } // down the columns
};

// Half a block as one number, of which each field is a run of bits.
struct Half {
    // The first byte ends up in bits 63 to 56, so the field numbers count down through the bytes.
    explicit Half(ByteView bytes) {
        for (const std::uint8_t byte : bytes.first(halfBlock))
            bits = bits << 8 | byte;
    }

    int field(int high, int low) const { return static_cast<int>(bits >> low & ((2ull << (high - low)) - 1)); }
    // Flipping the top bit and subtracting 4 maps 0 to 3 onto themselves and 4 to 7 onto -4 to -1.
    int offset(int high) const { return (field(high, high - 2) ^ 4) - 4; } // three bits with a sign
    int choice(Pixel at) const {
        // The two bits of a choice lie 16 apart: the pixel at x 1, y 2 has number 6 and reads bits
        // 22 and 6.
        return field(16 + at.number(), 16 + at.number()) << 1 | field(at.number(), at.number());
    }

    std::uint64_t bits = 0;
};

int from4(int value) {
    return value * 17;
}
// Repeats the top bits at the bottom, so that the full range is reached: 31 becomes 248 + 7 = 255.
// The widths of 6 and 7 bits work alike.
int from5(int value) {
    return value << 3 | value >> 2;
}
int from6(int value) {
    return value << 2 | value >> 4;
}
int from7(int value) {
    return value << 1 | value >> 6;
}

// Tests a five-bit base plus its signed offset: 30 + 3 = 33 is no valid colour and so marks
// another mode.
bool overflows(const Half& half, int high) {
    const int sum = half.field(high, high - 4) + half.offset(high - 5);
    return sum < 0 || sum > 31;
}

int alphaAt(const Half& half, Pixel at) {
    // Three bits a pixel, from bits 47 to 45 for the first down to 2 to 0 for the last. With base
    // 100, multiplier 2, row 0 and index 7, alpha is 100 + 14 * 2 = 128.
    const int low = 45 - 3 * at.number();
    return half.field(63, 56) + alphaSteps[half.field(51, 48)][half.field(low + 2, low)] * half.field(55, 52);
}

// Two colours, each with its own steps of light, for the two halves of the block.
Color inHalves(const Half& half, Pixel at) {
    // Bit 32 splits the block into top and bottom, otherwise into left and right.
    const bool second = (half.field(32, 32) ? at.y : at.x) >= side / 2;
    const auto channel = [&](int high) {
        // With bit 33 clear, each half has its own four bits a channel. Otherwise the second half
        // is the five-bit first colour plus a small offset.
        if (!half.field(33, 33))
            return from4(second ? half.field(high - 4, high - 7) : half.field(high, high - 3));
        return from5(half.field(high, high - 4) + (second ? half.offset(high - 5) : 0));
    };
    const int* steps = lightSteps[second ? half.field(36, 34) : half.field(39, 37)];
    const int choice = half.choice(at), light = steps[choice & 1];
    // The low bit of the choice takes the larger step and the high bit makes it negative: with
    // steps 2 and 8, choices 0 to 3 add 2, 8, -2 and -8.
    return Color{channel(63), channel(55), channel(47)} + (choice & 2 ? -light : light);
}

// One colour, and another in three lights.
Color withThreeLights(const Half& half, Pixel at) {
    // Red is split around bit 58, which together with bits 63 to 61 is left free to force the
    // overflow that selects this mode.
    const Color plain{from4(half.field(60, 59) << 2 | half.field(57, 56)), from4(half.field(55, 52)),
                      from4(half.field(51, 48))};
    const Color lit{from4(half.field(47, 44)), from4(half.field(43, 40)), from4(half.field(39, 36))};
    const int distance = distances[half.field(35, 34) << 1 | half.field(32, 32)];
    const Color choices[] = {plain, lit + distance, lit, lit + -distance};
    return choices[half.choice(at)];
}

// Two colours in two lights each. Their order is one more bit of the distance.
Color withTwoLights(const Half& half, Pixel at) {
    const int first[] = {half.field(62, 59), half.field(58, 56) << 1 | half.field(52, 52),
                         half.field(51, 51) << 3 | half.field(49, 47)};
    const int second[] = {half.field(46, 43), half.field(42, 39), half.field(38, 35)};
    // Compares red, then green, then blue. With bit 34 set and bit 32 clear, a first colour below
    // the second gives index 4 and distance 23; otherwise the index is 5 and the distance 32.
    const bool inOrder = !std::ranges::lexicographical_compare(first, second);
    const int distance = distances[half.field(34, 34) << 2 | half.field(32, 32) << 1 | inOrder];
    const int choice = half.choice(at);
    const int* color = choice & 2 ? second : first;
    return Color{from4(color[0]), from4(color[1]), from4(color[2])} + (choice & 1 ? -distance : distance);
}

// Colours that change evenly from one corner to its two neighbours.
Color onPlane(const Half& half, Pixel at) {
    const auto channel = [at](int corner, int right, int below) {
        // `right` and `below` are the colours four pixels away, just outside the block. Corner
        // 100, right 120 and below 60 give (20 - 40 + 400 + 2) >> 2 = 95 at x 1, y 1.
        return (at.x * (right - corner) + at.y * (below - corner) + side * corner + 2) >> 2;
    };
    const int blue = half.field(48, 48) << 5 | half.field(44, 43) << 3 | half.field(41, 39);
    return {channel(from6(half.field(62, 57)), from6(half.field(38, 34) << 1 | half.field(32, 32)),
                    from6(half.field(18, 13))),
            channel(from7(half.field(56, 56) << 6 | half.field(54, 49)), from7(half.field(31, 25)),
                    from7(half.field(12, 6))),
            channel(from6(blue), from6(half.field(24, 19)), from6(half.field(5, 0)))};
}

// The later modes are told by sums that the first one has no use for.
Color colorAt(const Half& half, Pixel at) {
    if (!half.field(33, 33))
        return inHalves(half, at);
    // The order of the tests matters: green counts only when red stays in range, and blue only
    // when both do. In the last case all three sums are valid five-bit colours.
    return overflows(half, 63)   ? withThreeLights(half, at)
           : overflows(half, 55) ? withTwoLights(half, at)
           : overflows(half, 47) ? onPlane(half, at)
                                 : inHalves(half, at);
}

std::uint8_t byte(int value) {
    return static_cast<std::uint8_t>(std::clamp(value, 0, 255));
}

} // namespace

Picture etc2::decode(int width, int height, ByteView blocks) {
    Picture picture = Picture::filled(width, height);
    for (int top = 0; top < height; top += side) {
        // Blocks are stored whole even where the picture ends inside them, so the data must hold
        // 16 bytes for each block begun: 6 x 5 pixels need 2 * 2 blocks, or 64 bytes.
        for (int left = 0; left < width; left += side, blocks = blocks.subspan(2 * halfBlock)) {
            const Half alpha(blocks), color(blocks.subspan(halfBlock));
            // Leaves out the columns and rows beyond the edge: at width 6, the second block fills
            // only two columns.
            for (Pixel at{0, 0}; at.x < std::min(side, width - left); ++at.x) {
                for (at.y = 0; at.y < std::min(side, height - top); ++at.y) {
                    const Color mixed = colorAt(color, at);
                    const std::uint8_t pixel[] = {byte(mixed.red), byte(mixed.green), byte(mixed.blue),
                                                  byte(alphaAt(alpha, at))};
                    std::ranges::copy(pixel, &picture.pixels[4 * (std::size_t(top + at.y) * width + left + at.x)]);
                }
            }
        }
    }
    return picture;
}
