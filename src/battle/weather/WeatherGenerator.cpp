#include "battle/weather/WeatherGenerator.h"

#include "core/pool/ObjectPool.h"
#include "engine/base/chance.h"
#include "engine/motion/Juggler.h"

#include <algorithm>

namespace {

constexpr int framesATick = 100;

} // namespace

void WeatherGenerator::start() {
    Juggler::getInstance().add(this);
}

void WeatherGenerator::stop() {
    Juggler::getInstance().remove(this);
}

void WeatherGenerator::clear() {
    recycleIf([](const MinorWeatherElement&) { return true; });
    if (kind.countsAnew)
        frames = 0;
}

void WeatherGenerator::advanceTime(double seconds) {
    for (const Ref<MinorWeatherElement>& element : elements)
        element->advance(seconds);
    recycleIf([](const MinorWeatherElement& element) { return element.hasArrived(); });

    frames = (frames + 1) % framesATick;
    if (frames == 0)
        for (const WeatherSpawn& rule : kind.spawns)
            spawn(rule);
}

void WeatherGenerator::spawn(const WeatherSpawn& rule) {
    Sprite& layer = rule.inFront ? *foreground : *background;
    const auto taken = std::ranges::count(elements, &layer, &MinorWeatherElement::parent);
    for (auto place = taken; place < rule.places; ++place) {
        if (chance::fraction() >= rule.chance)
            continue;
        elements.push_back(ObjectPool::getObject<MinorWeatherElement>());
        layer.addChild(elements.back());
        elements.back()->reset(rule.draw());
        if (rule.oneATick)
            break;
    }
}

void WeatherGenerator::recycleIf(bool (*isDone)(const MinorWeatherElement&)) {
    std::erase_if(elements, [&](const Ref<MinorWeatherElement>& element) {
        if (!isDone(*element))
            return false;
        element->clear();
        element->removeFromParent();
        ObjectPool::disposeObject(element);
        return true;
    });
}
