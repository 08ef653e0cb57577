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

double luminance(std::uint32_t color) {
    const auto light = [&](int shift) {
        const double value = channel(color, shift) / 255.0;
        return value <= 0.04045 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * light(16) + 0.7152 * light(8) + 0.0722 * light(0);
}

double contrast(double one, double other) {
    return (std::max(one, other) + 0.05) / (std::min(one, other) + 0.05);
}

bool sameColor(std::uint32_t one, std::uint32_t other) {
    constexpr int rounding = 2;
    return std::ranges::all_of(std::initializer_list<int>{16, 8, 0}, [&](int shift) {
        return std::abs(channel(one, shift) - channel(other, shift)) <= rounding;
    });
}

} // namespace

std::optional<double> contrastOfText(std::uint32_t color, const Rect& place, const Picture& screen,
                                     const Picture& ground) {
    const double letter = luminance(color);
    double outline = letter;
    std::vector<double> grounds;
    const Rect seen = place.intersection({0, 0, static_cast<double>(screen.width), static_cast<double>(screen.height)});
    for (int y = static_cast<int>(seen.y); y < seen.bottom(); ++y)
        for (int x = static_cast<int>(seen.x); x < seen.right(); ++x) {
            const std::uint32_t shown = screen.pixel(x, y), below = ground.pixel(x, y);
            if (shown == below)
                continue;
            if (sameColor(shown, color))
                grounds.push_back(luminance(below));
            else if (const double other = luminance(shown); contrast(letter, other) > contrast(letter, outline))
                outline = other;
        }
    if (grounds.empty())
        return std::nullopt;

    std::vector<double> contrasts;
    for (const double below : grounds)
        contrasts.push_back(
            std::max(contrast(letter, below), std::min(contrast(letter, outline), contrast(outline, below))));
    // A badge or a line below a few of the letters is no harm.
    const auto worstThatCounts = contrasts.begin() + static_cast<std::ptrdiff_t>(contrasts.size() / 7);
    std::ranges::nth_element(contrasts, worstThatCounts);
    return *worstThatCounts;
}
