#include "engine/app/LastTap.h"

#include "engine/app/Engine.h"
#include "engine/app/TouchRouter.h"

#include <algorithm>
#include <cmath>
#include <typeinfo>

LastTap::Control::Control(DisplayObject* touched) {
    if (!touched)
        return;
    DisplayObject* top = touched;
    while (top->parent() && top->parent()->parent() && top->parent()->parent()->parent()) // below a layer of the stage
        top = top->parent();
    screen = share(top);
    for (DisplayObject* step = touched->control(); step && step != top; step = step->parent())
        way += typeid(*step).name() + step->name + '/';
}

bool LastTap::Control::operator==(const Control& other) const {
    return way == other.way && screen.lock() == other.screen.lock();
}

bool LastTap::takesAlong(const Touch& begun, Point at) {
    const bool isQuick = begun.timestamp - lastTaken < quickSeconds && begun.timestamp - time < longestSeconds;
    const bool isClose = std::hypot(at.x - place.x, at.y - place.y) < fingertip;
    if (isQuick && isClose && !std::ranges::count(there, Control(begun.target()))) {
        lastTaken = begun.timestamp;
        return true;
    }
    pressed.insert_or_assign(begun.id, controlsAround(at));
    return false;
}

void LastTap::set(const Touch& ended, Point at) {
    there = std::move(pressed[ended.id]);
    place = at;
    time = lastTaken = ended.timestamp;
}

LastTap::Controls LastTap::controlsAround(Point at) const {
    constexpr double step = fingertip / 2;
    Controls controls;
    for (double x = at.x - fingertip; x <= at.x + fingertip; x += step)
        for (double y = at.y - fingertip; y <= at.y + fingertip; y += step)
            controls.emplace_back(router.objectAt(Engine::getInstance().toScreen({x, y})));
    return controls;
}
