#include "battle/weather/weatherRules.h"

#include "battle/weather/WeatherType.h"
#include "engine/base/chance.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using chance::fraction;

namespace {

constexpr double sceneWidth = 640, sceneHeight = 520;

Drift cloud(double lowest, double largest, double alpha) {
    const Point from{-160 * fraction(), lowest * fraction()};
    return {.picture = "cloud.png",
            .from = from,
            .to = {sceneWidth, from.y},
            .seconds = 20,
            .alpha = alpha,
            .scale = std::max(largest * fraction(), 0.3)};
}

Drift nearCloud() {
    return cloud(440, 1.5, 0.5 + fraction() / 2);
}

Drift farCloud() {
    return cloud(340, 2, std::min(2 * fraction(), 1.0));
}

Drift leaf() {
    const Point from{std::trunc(sceneWidth * fraction()), fraction()};
    return {.picture = fraction() > 0.2 ? "leaf1.png" : "leaf2.png",
            .from = from,
            .to = {std::trunc(from.x + (2 * fraction() - 1) * 50), sceneHeight},
            .bend = Point{sceneWidth * (2 * fraction() - 0.5), 600 * fraction()},
            .seconds = 10,
            .scale = 0.5,
            .turn = 2 * std::numbers::pi * fraction()};
}

} // namespace

Point Drift::placeAt(double share) const {
    const auto between = [&](Point a, Point b) {
        return Point{std::lerp(a.x, b.x, share), std::lerp(a.y, b.y, share)};
    };
    return bend ? between(between(from, *bend), between(*bend, to)) : between(from, to);
}

const std::vector<WeatherKind>& weatherKinds() {
    static const std::vector<WeatherKind> kinds{
        {.type = WeatherType::CLOUD,
         .countsAnew = false,
         .spawns = {{.inFront = true, .places = 2, .chance = 0.5, .oneATick = true, .draw = nearCloud},
                    {.inFront = false, .places = 5, .chance = 0.3, .oneATick = true, .draw = farCloud}}},
        {.type = WeatherType::LEAF,
         .countsAnew = true,
         .spawns = {{.inFront = true, .places = 10, .chance = 0.5, .oneATick = false, .draw = leaf}}},
    };
    return kinds;
}
