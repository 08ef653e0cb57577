// The weather over a copy: a generator for each kind, on two layers that the screen puts above and below its map.
#pragma once

#include "battle/weather/WeatherGenerator.h"

class MinorWeather {
public:
    MinorWeather();

    void startGenerator(int weather); // those whose bits are set; the others stay as they are
    void clear();                     // stops all, and takes their pictures away

    const Ref<Sprite> foreground = make<Sprite>(), background = make<Sprite>();

private:
    std::vector<Ref<WeatherGenerator>> generators;
};
