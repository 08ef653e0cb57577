#include "engine/app/LastTap.h"

#include <algorithm>
#include <cmath>
#include <typeinfo>

LastTap::Control::Control(const Touch& touch) {
    constexpr std::ptrdiff_t aboveScreens = 2; // a layer and the stage
    auto step = std::ranges::find(touch.route, touch.target()->control(), &Ref<DisplayObject>::get);
    if (step == touch.route.end())
        return;
    for (; touch.route.end() - step > aboveScreens + 1; ++step)
        way += typeid(**step).name() + (*step)->name + '/';
    screen = *step;
}

bool LastTap::Control::operator==(const Control& other) const {
    return way == other.way && screen.lock() == other.screen.lock();
}

void LastTap::set(const Touch& ended, Point at) {
    control = Control(ended);
    place = at;
    time = ended.timestamp;
}

bool LastTap::takesAlong(const Touch& begun, Point at) const {
    const bool isQuick = begun.timestamp - time < quickSeconds;
    const bool isClose = std::hypot(at.x - place.x, at.y - place.y) < fingertip;
    return isQuick && isClose && !(Control(begun) == control);
}
