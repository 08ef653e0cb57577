/*
 * Compares two pictures of one screen, with and without its texts, to tell how well a text stands
 * out. A pixel belongs to a letter if it differs between the two and shows the text's colour. Each
 * row is cut into runs of such pixels, and each pixel is rated against its ground and against an
 * outline beside the run. The result is a low value among these ratings, but not the lowest.
 */
#include "support/contrast.h"

#include "engine/base/geometry.h"
#include "engine/texture/Picture.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <vector>

namespace {

int channel(std::uint32_t color, int shift) {
    return static_cast<int>(color >> shift & 0xFF);
}

// Relative luminance, from 0 for black to 1 for white; the channels are made linear before they
// are weighted.
double luminance(std::uint32_t color) {
    const auto light = [&](int shift) {
        const double value = channel(color, shift) / 255.0;
        return value <= 0.04045 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * light(16) + 0.7152 * light(8) + 0.0722 * light(0);
}

// The order of the two doesn't matter. Black and white give 1.05 / 0.05 = 21, equal luminances
// give 1.
double contrast(double one, double other) {
    return (std::max(one, other) + 0.05) / (std::min(one, other) + 0.05);
}

bool sameColor(std::uint32_t one, std::uint32_t other) {
    // Applies to each channel by itself: 0x404040 and 0x424242 are the same colour, 0x404040 and
    // 0x434343 are not.
    constexpr int rounding = 2;
    return std::ranges::all_of(std::initializer_list<int>{16, 8, 0}, [&](int shift) {
        return std::abs(channel(one, shift) - channel(other, shift)) <= rounding;
    });
}

// The pixels of a row that texts have drawn on.
struct Row {
    const Picture& screen;
    const Picture& ground;
    int y;

    std::uint32_t drawn(int x) const { return screen.pixel(x, y); }
    std::uint32_t below(int x) const { return ground.pixel(x, y); }
    bool hasChanged(int x) const { return !sameColor(drawn(x), below(x)); }
    bool isLetter(int x, std::uint32_t color) const { return hasChanged(x) && sameColor(drawn(x), color); }
};

// What stands out best of all that is drawn beside a stroke: only that can be its outline.
double outlineOf(const Row& row, int begin, int end, double letter) {
    // The letter has a contrast of 1 to itself, and unchanged pixels count as the letter too. So
    // without an outline the letter's own luminance comes back, and the outline gains nothing.
    double outline = letter;
    for (int x = std::max(0, begin); x < std::min(end, row.screen.width); ++x) {
        const double beside = row.hasChanged(x) ? luminance(row.drawn(x)) : letter;
        if (contrast(letter, beside) > contrast(letter, outline))
            outline = beside;
    }
    return outline;
}

} // namespace

std::optional<double> contrastOfText(std::uint32_t color, const Rect& place, const Picture& screen,
                                     const Picture& ground) {
    constexpr int widestOutline = 3;
    const double letter = luminance(color);
    const Rect seen = place.intersection({0, 0, static_cast<double>(screen.width), static_cast<double>(screen.height)});
    const int left = static_cast<int>(seen.x), right = static_cast<int>(std::ceil(seen.right()));

    std::vector<double> contrasts;
    for (int y = static_cast<int>(seen.y); y < seen.bottom(); ++y) {
        const Row row{screen, ground, y};
        for (int x = left; x < right; ++x) {
            if (!row.isLetter(x, color))
                continue;
            int end = x;
            while (end < right && row.isLetter(end, color))
                ++end;
            const double outline = outlineOf(row, x - widestOutline, end + widestOutline, letter);
            // Takes x to the end of the run. The outer loop then steps over the pixel there, which
            // is known to be no letter or lies outside.
            for (; x < end; ++x) {
                const double below = luminance(row.below(x));
                // An outline is worth only the weaker of its two contrasts. With 1.5 from letter
                // to ground, 15 from letter to outline and 2 from outline to ground, the pixel
                // counts as 2.
                contrasts.push_back(
                    std::max(contrast(letter, below), std::min(contrast(letter, outline), contrast(outline, below))));
            }
        }
    }
    if (contrasts.empty())
        return std::nullopt;
    // A badge or a line below a few of the letters is no harm.
    const auto worstThatCounts = contrasts.begin() + static_cast<std::ptrdiff_t>(contrasts.size() / 7);
    // Puts only this one element in its sorted place, which is enough. Of 70 pixels it is the one
    // at index 10, so ten may be worse.
    std::ranges::nth_element(contrasts, worstThatCounts);
    return *worstThatCounts;
}
