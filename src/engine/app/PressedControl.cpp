#include "engine/app/PressedControl.h"

#include "engine/display/Sprite.h"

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
    constexpr double faintest = 0.05;
    isUnseen_ = way.empty() && top->alpha() < faintest;
}
