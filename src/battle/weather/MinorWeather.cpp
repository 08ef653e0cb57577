#include "battle/weather/MinorWeather.h"

#include "battle/weather/WeatherType.h"

MinorWeather::MinorWeather() {
    foreground->touchable = background->touchable = false;
    for (const WeatherKind& kind : weatherKinds())
        generators.push_back(make<WeatherGenerator>(kind, foreground, background));
}

void MinorWeather::startGenerator(int weather) {
    for (const Ref<WeatherGenerator>& generator : generators)
        if (WeatherType::contains(weather, generator->weatherType()))
            generator->start();
}

void MinorWeather::clear() {
    for (const Ref<WeatherGenerator>& generator : generators) {
        generator->stop();
        generator->clear();
    }
}
