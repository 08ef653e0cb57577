// What each kind of weather sends over the scene: how many pictures on which layer, and along which way.
// Positions are those of the scene picture, 640 x 520.
#pragma once

#include "engine/base/geometry.h"

#include <optional>
#include <string_view>
#include <vector>

// One picture's journey, as the dice have made it.
struct Drift {
    std::string_view picture{}; // in the weather folder
    Point from{}, to{};
    std::optional<Point> bend{}; // the control point of a curved way
    double seconds = 0;
    double alpha = 1, scale = 1;
    double turn = 0; // radians, by the end

    Point placeAt(double share) const; // from 0 to 1
};

struct WeatherSpawn {
    bool inFront;
    int places;    // each free one is an attempt
    double chance; // of an attempt
    bool oneATick;
    Drift (*draw)();
};

struct WeatherKind {
    int type;
    bool countsAnew; // the frames to the next tick, after it was cleared
    std::vector<WeatherSpawn> spawns;
};

const std::vector<WeatherKind>& weatherKinds(); // rain and bubbles have none
