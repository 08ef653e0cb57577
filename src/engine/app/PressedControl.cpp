/*
 * Describes what was touched by the number of its screen and a path of type and object names, so
 * that rebuilt controls compare equal. The path takes in the screen itself, so it is empty just
 * where no control below the stage was found.
 */
#include "engine/app/PressedControl.h"

#include "engine/display/Sprite.h"

#include <tuple>
#include <typeinfo>

PressedControl::PressedControl(DisplayObject* touched) {
    if (!touched)
        return;
    DisplayObject* top = touched;
    while (top->parent() && top->parent()->parent() && top->parent()->parent()->parent()) // below a layer of the stage
        top = top->parent();
    screen = top->shown();
    DisplayObject* control = touched->control();
    if (control && control->parent()) // the stage itself hears every touch
        for (DisplayObject* step = control; step && step != top->parent(); step = step->parent())
            way += typeid(*step).name() + step->name + '/';
    if (!way.empty())
        area = control->getBounds(control->stage());
    constexpr double faintest = 0.05;
    isUnseen_ = way.empty() && top->alpha() < faintest;
}

bool PressedControl::operator==(const PressedControl& other) const {
    return std::tie(screen, way, isUnseen_) == std::tie(other.screen, other.way, other.isUnseen_);
}

// Rows of one list share screen and path, so the other's centre must also fall within this area.
bool PressedControl::isSameCell(const PressedControl& other) const {
    return *this == other && area.contains(other.area.center());
}
