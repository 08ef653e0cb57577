// The kinds of weather. A copy's `weather` column has a bit for each: 2 asks for clouds, 4 for leaves.
#pragma once

struct WeatherType {
    static constexpr int ALL = 0, CLOUD = 1, LEAF = 2, RAIN = 3, BUBBLE = 4;

    static constexpr bool contains(int weather, int type) { return (weather >> type & 1) != 0; }
};
