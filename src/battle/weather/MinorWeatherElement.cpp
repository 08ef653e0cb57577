#include "battle/weather/MinorWeatherElement.h"

#include <algorithm>

namespace {

constexpr double fadeInSeconds = 1; // a way may begin inside the scene

} // namespace

void MinorWeatherElement::reset(const Drift& way) {
    drift = way;
    age = 0;
    setAutoSize(true);
    setScale(drift.scale);
    load("Assets/Ui/minorFight/weather/" + std::string(drift.picture));
    advance(0);
}

void MinorWeatherElement::advance(double seconds) {
    age = std::min(age + seconds, drift.seconds);
    const double share = age / drift.seconds;
    const Point place = drift.placeAt(share);
    setPosition(place.x, place.y);
    setRotation(drift.turn * share);
    setAlpha(drift.alpha * std::min(age / fadeInSeconds, 1.0));
}
