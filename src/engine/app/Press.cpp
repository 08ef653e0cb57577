/*
 * Reduces a touched object to its screen, held weakly, and a path of type and object names, so
 * that a rebuilt control equals the one it replaced.
 */
#include "engine/app/Press.h"

#include "engine/display/Sprite.h"

#include <algorithm>
#include <typeinfo>

PressedControl::PressedControl(DisplayObject* touched) {
    if (!touched)
        return;
    DisplayObject* top = touched;
    // Ends on the object two steps under the root, as a screen in a layer of the stage.
    while (top->parent() && top->parent()->parent() && top->parent()->parent()->parent()) // below a layer of the stage
        top = top->parent();
    screen_ = share(top);
    DisplayObject* control = touched->control();
    hearsNothing_ = !control || !control->parent(); // the stage itself hears every touch
    for (DisplayObject* step = control; step && step != top; step = step->parent())
        way += typeid(*step).name() + step->name + '/';
}

bool PressedControl::operator==(const PressedControl& other) const {
    return way == other.way && screen() == other.screen();
}

bool Press::isLike(const Press& earlier) const {
    return std::ranges::count(earlier.within, control) > 0;
}
