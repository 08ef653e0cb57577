/*
 * Reads a fill's stops from text and colours pixels with them. `spread` lays the gradient over a
 * box, and `at` finds how far along the way a pixel lies and blends the two stops round it. A
 * gradient needs `spread` before `at` or `dye`; a single colour doesn't look at the box.
 */
#include "drawing/Fill.h"

#include "description/formula.h"
#include "description/words.h"

#include <stdexcept>

namespace {

Colour colourOf(const std::string& word) {
    const auto parts = split(word, "/");
    const auto rgb = std::stoul(parts.at(0), nullptr, 16);
    const auto channel = [&](int shift) { return static_cast<float>(rgb >> shift & 0xFF) / 255; };
    Colour colour{channel(16), channel(8), channel(0), 1};
    // Several alphas multiply, and scaling the whole colour keeps it multiplied by alpha.
    for (std::size_t i = 1; i < parts.size(); ++i)
        colour = colour * static_cast<float>(std::clamp(evaluate(parts[i]), 0.0, 1.0));
    return colour;
}

} // namespace

Fill::Fill(const std::string& text) {
    const auto words = split(text);
    if (words.empty())
        throw std::runtime_error("has a fill without a colour");
    for (const auto& word : words) {
        const auto parts = split(word, "@");
        // Stops without a position spread evenly by their index: 0, 0.5 and 1 for three.
        const double even = 1.0 * stops.size() / std::max<std::size_t>(words.size() - 1, 1);
        stops.push_back({colourOf(parts.at(0)), parts.size() > 1 ? evaluate(parts[1]) : even});
    }
}

void Fill::spread(const Box& newBox, Direction newDirection, double newFrom, double newTo) {
    box = {newBox.x, newBox.y, std::max(newBox.width, tiny), std::max(newBox.height, tiny)};
    direction = newDirection;
    from = newFrom;
    // Equal ends become a hard change of colour instead of a division by zero.
    to = newTo == newFrom ? newTo + tiny : newTo;
}

Colour Fill::at(int x, int y) const {
    if (stops.size() == 1)
        return stops.front().colour;
    const double share = (shareAt({x + 0.5, y + 0.5}) - from) / (to - from);
    // The stop before isn't past the share and this one is, so the division below can't be by
    // zero.
    const auto after = std::ranges::find_if(stops, [&](const Stop& stop) { return stop.position > share; });
    if (after == stops.begin() || after == stops.end())
        return after == stops.begin() ? stops.front().colour : stops.back().colour;
    const Stop& before = after[-1];
    const auto mix = static_cast<float>((share - before.position) / (after->position - before.position));
    return before.colour * (1 - mix) + after->colour * mix;
}

void Fill::dye(Layer& layer) const {
    layer.area().forEach([&](int x, int y) {
        if (Colour& pixel = layer.at(x, y); pixel.a > 0)
            pixel = at(x, y) * pixel.a;
    });
}

double Fill::shareAt(Point point) const {
    const Point share{(point.x - box.x) / box.width, (point.y - box.y) / box.height};
    switch (direction) {
    case Direction::across: return share.x;
    case Direction::outwards: return (share - Point{0.5, 0.5}).length() * 2;
    default: return share.y;
    }
}
