// Makes one kind of weather: every hundredth frame it tries to add pictures, and it moves those that it has.
#pragma once

#include "battle/weather/MinorWeatherElement.h"
#include "engine/motion/Animatable.h"

class WeatherGenerator : public Owner, public Animatable {
public:
    WeatherGenerator(const WeatherKind& kind, Ref<Sprite> foreground, Ref<Sprite> background)
        : kind(kind), foreground(std::move(foreground)), background(std::move(background)) {}

    int weatherType() const { return kind.type; }

    void start();
    void stop(); // its pictures stay where they are
    void clear();

    void advanceTime(double seconds) override;

private:
    void spawn(const WeatherSpawn& rule);
    void recycleIf(bool (*isDone)(const MinorWeatherElement&));

    const WeatherKind& kind;
    Ref<Sprite> foreground, background;
    std::vector<Ref<MinorWeatherElement>> elements;
    int frames = 0; // since the last tick
};
